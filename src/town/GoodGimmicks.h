#pragma once

// The lucky visitors: a happy picture of the area brings gold, and in the Christmas season Santa brings tickets. Each
// comes again some minutes after its last tap.

bool isHappyPictureDue();
int drawHappyPicture();  // for the area on show, from 1; enters it in the book
void payHappyPicture(int picture);

bool isSantaDue();
int paySanta();  // answers the tickets
