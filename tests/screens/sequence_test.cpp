/*
 * Runs a UISequence over small recording actions and checks their order, their repetition and what
 * holds them up. An action adds its name to ran and returns a task with its outcome, so a run can
 * be compared as one line of text. The priorities come from the remote config and must be set
 * before Process() for anything to run.
 */
#include "game/navigation/popup_identifiers.h"
#include "platform/remote/remote_config_sdk.h"
#include "tests/support/screens_test.h"
#include "ui/navigation/sequence/ui_sequence.h"

using namespace UI;
using Game::PopupIdentifier;

namespace {

class Sequence : public ScreensTest {
protected:
    // The config is a singleton that outlives the test, so the priorities are dropped here before
    // they can reach the next one.
    ~Sequence() override { Platform::RemoteConfigSdk::Instance().Forget(); }

    // Takes the text of the priority list as the service would deliver it. A second call replaces
    // the first, which one test below relies on.
    void configure(const QString& priorities)
    {
        Engine::OrderedMap<QString> values;
        values["queue_priority_list"] = priorities;
        EXPECT_TRUE(finish(Platform::RemoteConfigSdk::Instance().SetDefaults(values)));
    }
    // An action whose task is already complete when it returns. With opens set, the outcome is the
    // popup it opened, and the sequence waits for that to close; null means that there is nothing
    // to wait for. The arguments are captured by value because the action runs after this call has
    // returned.
    SequenceAction action(PopupIdentifier identifier, ProcessingType type, const QString& name, bool opens = false)
    {
        return {identifier, type, [=, this] {
                    ran += name;
                    const Engine::TaskSource<Outcome> result;
                    result.set(opens ? navigator().EnqueuePopup(identifier)->Closable() : nullptr);
                    return result.task();
                }};
    }

    QStringList ran;
};

TEST_F(Sequence, ActionsRunByPriorityEachAfterThePopupBeforeHasClosed)
{
    // The lower number runs first: level has 1, rate 2 and both rents 5, these two in the order
    // they were added. The other two actions have no usable priority and are left out with a
    // message.
    configure(R"({"priorities": {"WELCOME_BACK": 5, "RATE_US": 2, "LEVEL_UP": 1}})");
    TestSupport::expectLog("No identifier for this type: 0!");
    TestSupport::expectLog("No screen:  in priorites config");
    TestSupport::expectLog("No screen: REFERRAL in priorites config");
    auto* const sequence = make<UISequence>("UISequence {}");
    sequence->SetActions({action(PopupIdentifier::CollectRentPopup, ProcessingType::Always, "first rent"),
                          action(PopupIdentifier::CollectRentPopup, ProcessingType::Once, "second rent"),
                          action(PopupIdentifier::InfoPopup, ProcessingType::Once, "nameless"),
                          action(PopupIdentifier::RewardPopup, ProcessingType::Once, "unranked"),
                          action(PopupIdentifier::RateUsPopup, ProcessingType::Once, "rate", true),
                          action(PopupIdentifier::LevelUpPopup, ProcessingType::Always, "level")});
    const auto run = sequence->Process();
    pass(1);
    // The open rating popup holds back the rents until it is closed.
    EXPECT_EQ(ran.join(", "), "level, rate");
    navigator().CurrentPopupReference()->Close();
    ASSERT_TRUE(finish(run));
    // Takes the names out of ran, so the second run is recorded from an empty list.
    EXPECT_EQ(std::exchange(ran, {}).join(", "), "level, rate, first rent, second rent");
    // The actions marked Once are used up, which leaves level and first rent. Neither opens a
    // popup, so the run is over at once.
    EXPECT_TRUE(sequence->Process().isDone());
    EXPECT_EQ(ran.join(", "), "level, first rent");
}

TEST_F(Sequence, WithoutPrioritiesActionsWaitForThem)
{
    configure("");
    TestSupport::expectLog("Cannot setup popup sequence: prorities are null");
    auto* const sequence = make<UISequence>("UISequence {}");
    sequence->SetActions({action(PopupIdentifier::LevelUpPopup, ProcessingType::Once, "level")});
    // An empty list ends the run without an action. It does not use up the one marked Once, which
    // runs after the priorities have arrived, without being set again.
    EXPECT_TRUE(sequence->Process().isDone());
    EXPECT_TRUE(ran.isEmpty());
    configure(R"({"priorities": {"LEVEL_UP": 1}})");
    EXPECT_TRUE(sequence->Process().isDone());
    EXPECT_EQ(ran.join(", "), "level");
}

TEST_F(Sequence, WhatCouldNotFindOutWhetherItIsDueRunsAgain)
{
    configure(R"({"priorities": {"LEVEL_UP": 1}})");
    auto* const sequence = make<UISequence>("UISequence {}");
    int runs = 0;
    sequence->SetActions({{PopupIdentifier::LevelUpPopup, ProcessingType::Once, [&runs] {
                               const Engine::TaskSource<Outcome> result;
                               // An empty outcome means that the action could not tell, while one
                               // holding null means that there was nothing to open. The first run
                               // leaves the action in place, the second uses it up and the third
                               // skips it, hence two runs.
                               result.set(++runs == 1 ? Outcome() : Outcome(nullptr));
                               return result.task();
                           }}});
    for (int i = 0; i < 3; ++i)
        EXPECT_TRUE(sequence->Process().isDone());
    EXPECT_EQ(runs, 2);
}

TEST_F(Sequence, OneThatHangsHoldsUpNoOther)
{
    configure(R"({"priorities": {"WELCOME_BACK": 5, "LEVEL_UP": 1}})");
    auto* const sequence = make<UISequence>("UISequence {}");
    // Stays unset until late in the test, so the first action hangs. The copy in the lambda shares
    // its state with this one, and set() below therefore completes the task handed out.
    const Engine::TaskSource<Outcome> level;
    sequence->SetActions({{PopupIdentifier::LevelUpPopup, ProcessingType::Always,
                           [this, level] {
                               ran += "level";
                               return level.task();
                           }},
                          action(PopupIdentifier::CollectRentPopup, ProcessingType::Always, "rent")});
    const auto run = sequence->Process();
    // Longer than the sequence waits for an action, so rent has had its turn by now.
    pass(4);
    EXPECT_TRUE(run.isDone());
    // While level is still pending it is not started again and just rent runs. Once it is set, the
    // third run has both, which gives the five names below.
    EXPECT_TRUE(sequence->Process().isDone());
    level.set(nullptr);
    EXPECT_TRUE(sequence->Process().isDone());
    EXPECT_EQ(ran.join(", "), "level, rent, rent, level, rent");
}

}  // namespace
