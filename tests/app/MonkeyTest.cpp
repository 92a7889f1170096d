// A town in the hands of someone who taps anything, with two fingers and faster than the menus open and close.
// Other seeds: MONKEY_FIRST_SEED=100 MONKEY_SEEDS=200 build/game_tests --gtest_filter='*Monkey*'

#include "app/monkey/Monkey.h"
#include "engine/core/Format.h"

using engine::fillIn;

namespace {

constexpr int rounds = 10, movesPerRound = 60;

TEST_P(Monkey, LosesNothingPaysForNothingTwiceAndIsNeverStuck) {
    start();
    for (int round = 0; round < rounds && !HasFailure(); ++round) {
        SCOPED_TRACE(fillIn("round %d", round));
        for (int i = 0; i < movesPerRound && !HasFailure(); ++i) moveAtRandom();
        if (!HasFailure()) goHome();
        if (!HasFailure()) expectTheMapToAnswer();
    }
    RecordProperty("met", whatWasMet());
    if (HasFailure()) play(fillIn("shot \"%smonkey-%d.png\"", testing::TempDir(), GetParam()));
}

auto seeds() {
    const auto setting = [](const char* name, int usual) {
        const char* value = std::getenv(name);
        return value ? std::atoi(value) : usual;
    };
    const int first = setting("MONKEY_FIRST_SEED", 0);
    return testing::Range(first, first + setting("MONKEY_SEEDS", Monkey::kindsOfStart));
}

INSTANTIATE_TEST_SUITE_P(Seeds, Monkey, seeds(), testing::PrintToStringParamName());

}  // namespace
