#pragma once

#include <set>

#include "foundation/Language.h"
#include "kit/Dialog.h"
#include "support/GameFixture.h"

// A walk through screens, once in each language. Wherever it stops, every text of the front-most window must be large
// enough to read, and lie on its frame and on the screen. docs/driver.md tells how to have pictures taken on the way.
class Tour : public GameFixture, public testing::WithParamInterface<LanguageInfo> {
protected:
    void TearDown() override;

    // The last rank with all areas open, large sums, and shops of every design; `settings` are `set` commands.
    void enterGrownTown(const std::string& settings = "");
    void enterTown(int level, const std::string& settings = "", const std::string& ads = "");

    void see(const std::string& name, double after = 0.4);  // reads, and takes the picture
    void photograph(const std::string& name, double after = 0.4);
    void read();
    void seeAllOfList(const std::string& name);  // the front-most list or row of pages; pictures of its start only

    // A picture in the tour's language or in none; of several, the `index`-th from the front.
    void tap(const std::string& picture, int index = 0);
    void tapAnywhere();
    void scrollTo(float x);  // the front-most list
    void turnTo(int page);
    void closeDialogs();  // of the HUD, at once

private:
    void complain(const std::string& text, const std::string& fault);

    std::string place_;
    std::set<std::string> faultyTexts_;
};
