#pragma once

#include <vector>

// News on their way to the ticker. An id waits or shows only once at a time.
class NewsQueue {
public:
    void add(int id);
    int takeNext();                   // now it shows; -1 when none waits
    void close(int first, int last);  // those that show are to be withdrawn
    int takeEnded();                  // the next to withdraw, or -1
    void end(int id);                 // it has left the ticker
    void showAgain();                 // what shows takes the place of what waits
    void restart();                   // as at the start of a run

    const std::vector<int>& waiting() const { return newsQueue_; }
    const std::vector<int>& shown() const { return newsShown_; }

private:
    std::vector<int> newsQueue_, newsShown_, newsEnded_;
    bool natureNewsGiven_ = false;
};
