// Actions that are made of others.
#include <limits>
#include <utility>

#include "engine/action/Actions.h"
#include "engine/action/Step.h"

namespace engine {
namespace {

// As a Repeat's count this stands for no limit, so repeat() given this very number does the same
// as forever().
constexpr uint32_t endless = std::numeric_limits<uint32_t>::max();

// A step inside a group. It begins when it is first advanced, and again after it was done.
class Member {
public:
    Member(const Action& action) : step_(action.instantiate()) {}
    // Clones the step but leaves underWay_ false, so the copy begins afresh. StepOf::clone needs
    // this to copy a whole group, since a unique_ptr cannot be copied.
    Member(const Member& other) : step_(other.step_->clone()) {}

    bool underWay() const { return underWay_; }
    void ease(Ease curve) { step_->ease(curve); }

    // Never done once a callback has stopped the run: the rest is dropped.
    Step::TimeLeft advance(const Step::Run& run, double dt) {
        if (!underWay_) step_->begin(run.node);
        const Step::TimeLeft left = step_->advance(run, dt);
        underWay_ = !left;
        return run.stopped ? std::nullopt : left;
    }

private:
    std::unique_ptr<Step> step_;
    bool underWay_ = false;
};

template <class Self>
class Group : public StepOf<Self> {
public:
    explicit Group(const std::vector<Action>& actions) : members_(actions.begin(), actions.end()) {}

    // Each member follows the curve on its own, not the group as a whole: two moves in a sequence
    // each run through the full curve.
    void ease(Ease curve) override {
        for (Member& member : members_) member.ease(curve);
    }

protected:
    std::vector<Member> members_;
};

class Sequence : public Group<Sequence> {
public:
    using Group::Group;

    void begin(Node&) override { index_ = 0; }

    // Hands what one member left of dt to the next in the same call, so no time is lost between
    // them. With dt 0.05 and a wait that needs 0.02 more, the next member begins at once and gets
    // 0.03. An empty sequence gives back all of dt.
    TimeLeft advance(const Run& run, double dt) override {
        for (; index_ < members_.size(); ++index_) {
            const TimeLeft left = members_[index_].advance(run, dt);
            if (!left) return std::nullopt;
            dt = *left;
        }
        return dt;
    }

private:
    size_t index_ = 0;
};

class Together : public Group<Together> {
public:
    using Group::Group;

    void begin(Node&) override { fresh_ = true; }

    TimeLeft advance(const Run& run, double dt) override {
        const bool fresh = std::exchange(fresh_, false);
        bool done = true;
        double unused = dt;
        for (Member& member : members_) {
            // A member that is done is no longer under way, and advancing it would begin it again.
            // So after the first pass only those still running go on.
            if (!fresh && !member.underWay()) continue;
            const TimeLeft left = member.advance(run, dt);
            if (run.stopped) return std::nullopt;
            done = done && left;
            // The slowest member decides. With dt 0.1 and members that need 0.04 and 0.07 more,
            // they leave 0.06 and 0.03, and 0.03 is what the group did not use.
            unused = std::min(unused, left.value_or(0));
        }
        return done ? TimeLeft(unused) : std::nullopt;
    }

private:
    bool fresh_ = true;
};

class Repeat : public Group<Repeat> {
public:
    Repeat(uint32_t times, const Action& action) : Group({action}), times_(times) {}

    void begin(Node&) override { laps_ = 0; }

    // Fits as many laps into dt as it can: a wait of 0.1 with dt 0.25 completes two laps and is
    // 0.05 into the third. Zero times gives back dt untouched, and a counted repeat of instants
    // does all its laps in one call.
    TimeLeft advance(const Run& run, double dt) override {
        Member& lap = members_.front();
        while (times_ == endless || laps_ < times_) {
            const bool fresh = !lap.underWay();
            const TimeLeft left = lap.advance(run, dt);
            if (!left) return std::nullopt;
            // Laps that take no time would never let the frame end.
            if (times_ == endless && fresh && *left >= dt) return std::nullopt;
            dt = *left;
            // May wrap round in an endless repeat, where it is not compared with anything.
            ++laps_;
        }
        return dt;
    }

private:
    uint32_t times_, laps_ = 0;
};

}  // namespace

// Works on a fresh step, so the action passed in keeps its own curve. In nested calls the
// outermost curve wins, because it overwrites those set further in.
Action ease(Ease curve, const Action& action) {
    std::unique_ptr<Step> step = action.instantiate();
    step->ease(curve);
    return Action(std::move(step));
}

Action sequence(const std::vector<Action>& steps) { return Action(std::make_shared<Sequence>(steps)); }

Action together(const std::vector<Action>& members) { return Action(std::make_shared<Together>(members)); }

Action repeat(uint32_t times, const Action& action) { return Action(std::make_shared<Repeat>(times, action)); }

Action forever(const Action& action) { return repeat(endless, action); }

}  // namespace engine
