#pragma once

// Which shop opens next: the one whose predecessor has the copies and the level that `UNLOCK_SHOPLV` asks for.
void checkShopUnlock();
