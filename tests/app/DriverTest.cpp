#include "driver/Commands.h"
#include "support/GameFixture.h"

namespace {

using DriverTest = GameFixture;

TEST_F(DriverTest, AnswersAnErrorToWhatItCannotDo) {
    launch();
    for (const char* line : {"dance", "tap", "tap 1", "tap nothing.png", "wait soon", "wait -1", "step 1 2", "town",
                             "look \"open", "ad wobbled", "http /a 200 /no/such/file", "shot /no/such/folder/a.png"})
        EXPECT_TRUE(obey(*session, line)["error"].text()) << line;
    for (const char* line : {"", "  ", "# tap"}) EXPECT_TRUE(obey(*session, line).isNull()) << line;
}

TEST_F(DriverTest, PlaysTheGalleryInsteadOfTheGame) {
    launch("--scene gallery");
    EXPECT_GT(play("wait 2; look")["nodes"].list().size(), 50u);
    EXPECT_EQ(saved("KEY_USER_CONSENT"), "(none)");
}

}  // namespace
