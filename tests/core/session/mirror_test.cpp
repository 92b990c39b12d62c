/*
 * Drives a Mirror, which keeps the last known answer of the backend and decides when to ask again,
 * through simulated time. Its loader is load(), which records a question and leaves it open until
 * the test calls answer() with its index; asked() lets time pass and counts the questions that
 * came up. Listeners, failures, changes, sign-ins and end times are then played against it. The
 * player and the touched holdings are set through static functions of the session, so a test
 * affects the mirror without calling it.
 */
#include "core/services/time_service.h"
#include "core/session/backend_events.h"
#include "core/session/last_old_question.h"
#include "core/session/mirror.h"
#include "core/session/second_look.h"
#include "core/utils/part_of_pause.h"
#include "server/response/service_response.h"
#include "tests/support/session.h"

namespace {

// The two values share no bit. The mirror below is built with MONEY, so a touch of SHARES has to
// leave it alone.
constexpr Core::BackendCalls::Holdings MONEY = 1, SHARES = 2;

struct Answer : Server::HttpResponse<> {
    std::optional<int> Content;
};

class MirrorTest : public TestSupport::SessionTest {
protected:
    MirrorTest()
    {
        start();
        signIn(QStringLiteral("ada"));
    }
    static void signIn(const QString& player) { Core::GameSession::SetHeaders({QStringLiteral("token"), player}); }

    // Keep() lets the mirror learn of the answer, so a load() called by the test itself counts
    // like one the mirror has started.
    Engine::Task<Answer> load()
    {
        questions.emplace_back();
        return mirror.Keep(questions.back().task());
    }
    // The index follows the order of asking, not of answering, which lets a test answer out of
    // order. The question must exist and still be open. No content stands for a network failure.
    void answer(std::size_t question, std::optional<int> content)
    {
        Answer given;
        given.Content = content;
        given.IsNetworkError = !content;
        questions[question].set(given);
    }
    // The caller has to hold the result, because the mirror asks by itself just as long as
    // somebody is subscribed.
    Engine::Subscription listen()
    {
        return mirror.Subscribe([this](int value) { heard.push_back(value); });
    }
    // The questions that were asked meanwhile.
    std::size_t asked(double seconds)
    {
        const std::size_t before = questions.size();
        pass(seconds);
        return questions.size() - before;
    }

    // Declared before the mirror, so it is destroyed after it; the mirror's loader appends to it.
    std::vector<Engine::TaskSource<Answer>> questions;
    std::vector<int> heard;
    Core::BackendCalls::Mirror<int> mirror{[this] { return load(); }, MONEY};
};

TEST_F(MirrorTest, LoadsWhileSomebodyListensUntilALoadHasHelped)
{
    EXPECT_EQ(asked(5), 0u);
    const Engine::Subscription subscription = listen();
    EXPECT_EQ(asked(0.1), 1u);
    answer(0, std::nullopt);
    EXPECT_TRUE(mirror.HasFailed().value());
    // The first failure is followed by a pause of 2 seconds: nothing after 1.5, one question by 3.
    // The second would mean a longer pause, which Retry cuts short.
    EXPECT_EQ(asked(1.5), 0u);
    EXPECT_EQ(asked(1.5), 1u);
    answer(1, std::nullopt);
    Core::BackendEvents::Retry().raise();
    EXPECT_EQ(asked(0.1), 1u) << "at once when the backend answers again";
    answer(2, 7);
    EXPECT_FALSE(mirror.HasFailed().value());
    EXPECT_EQ(asked(60), 0u);
    // Failures are not passed to listeners; they show in HasFailed() alone.
    EXPECT_EQ(heard, std::vector<int>{7});
}

TEST_F(MirrorTest, PausesAfterAnybodysFailureAndNoShorterThanItTookToFail)
{
    const Engine::Task<Answer> byHand = load();
    const Engine::Subscription subscription = listen();
    EXPECT_EQ(asked(20), 0u) << "whoever has asked will tell";
    // This question took 20 seconds to fail. The pause that follows lies between 29 and 31
    // seconds, and 30 is the first step of the series 2, 4, 8, 16, 30 that is not below 20.
    answer(0, std::nullopt);
    EXPECT_EQ(asked(29), 0u);
    EXPECT_EQ(asked(2), 1u);
}

TEST_F(MirrorTest, AsksAnIllBackendEverMoreSeldomButAtOnceForWhoeverIsNew)
{
    const Engine::Subscription first = listen();
    // Needs a question that is open by the end of the given time. The next pause counts from this
    // answer, not from the question.
    const auto fail = [&](double seconds) {
        const std::size_t count = asked(seconds);
        answer(questions.size() - 1, std::nullopt);
        return count;
    };
    EXPECT_EQ(fail(0.1), 1u);
    // The question has to come between 1.1 seconds before and 1 second after the end of the pause.
    // The pauses stop growing at 120.
    for (const double pause : {2, 4, 8, 16, 30, 60, 120, 120}) {
        EXPECT_EQ(asked(pause - 1.1), 0u);
        EXPECT_EQ(fail(2.1), 1u);
    }
    EXPECT_EQ(asked(20), 0u);
    const Engine::Subscription view = listen();
    EXPECT_EQ(fail(0.1), 1u);
    // One that comes again and again by itself makes no storm.
    std::size_t count = 0;
    // Each turn subscribes anew and lets go again after a second, so 30 newcomers in 30 seconds
    // may cause at most 4 questions.
    for (int i = 0; i < 30; ++i) {
        const Engine::Subscription restless = listen();
        if (const std::size_t one = asked(1)) {
            count += one;
            answer(questions.size() - 1, std::nullopt);
        }
    }
    EXPECT_LE(count, 4u);
}

TEST_F(MirrorTest, PhonesThatHaveFailedTogetherDoNotAskTogether)
{
    using Core::ReloadSchedule;
    EXPECT_EQ(ReloadSchedule::SecondsAfter(3), 8);
    // The full pause after the third failure is 8 seconds, and 0.75 of it is 6. The function is
    // shared by the whole program, so the old one must be put back for later tests.
    const auto whole = std::exchange(Core::partOfPause(), [] { return 0.75; });
    EXPECT_EQ(ReloadSchedule::SecondsAfter(3), 6);
    Core::partOfPause() = whole;
}

TEST_F(MirrorTest, AGlanceAtAnotherProgramMakesOnlyOldAnswersDoubtful)
{
    const auto comeBack = [] {
        Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING, Core::BackendCalls::lastOldQuestion());
    };
    const Engine::Subscription subscription = listen();
    // At the first return the answer is 20 seconds old and is still believed. At the second it is
    // about 31 seconds old, and the question this causes is the one counted at the top of the next
    // round.
    for (std::size_t visit = 0; visit < 2; ++visit) {
        EXPECT_EQ(asked(0.1), 1u);
        answer(visit, 1);
        pass(20);
        comeBack();
        EXPECT_EQ(asked(1), 0u);
        pass(10);
        comeBack();
    }
}

TEST_F(MirrorTest, NeitherAFailureNorAnOlderAnswerReplacesWhatIsKnown)
{
    load();
    load();
    // The later question is answered first, so the 1 that arrives afterwards belongs to an older
    // question and is dropped. The failure of the third changes neither the value nor HasFailed(),
    // since a value is known.
    answer(1, 2);
    answer(0, 1);
    load();
    answer(2, std::nullopt);
    EXPECT_EQ(mirror.Value(), 2);
    EXPECT_FALSE(mirror.HasFailed().value());
}

TEST_F(MirrorTest, WhatTheAnswerToAChangeTellsHoldsAgainstOlderAnswers)
{
    load();
    answer(0, 1);
    load();
    // Word() marks the moment the change is sent. Question 1 was asked before it and loses against
    // the told 2; question 2 was asked after it and wins with 3, even against the same word told
    // once more.
    const auto tell = mirror.Word();
    load();
    tell(2);
    answer(1, 1);
    EXPECT_EQ(mirror.Value(), 2);
    answer(2, 3);
    EXPECT_EQ(mirror.Value(), 3) << "asked for after the change was sent";
    tell(2);
    EXPECT_EQ(mirror.Value(), 3);

    // The word was taken for ada, so it must not become a value of bob.
    const auto tellLate = mirror.Word();
    signIn(QStringLiteral("bob"));
    tellLate(4);
    EXPECT_FALSE(mirror.HasValue());
}

TEST_F(MirrorTest, WhatAChangeHasTouchedIsLoadedAgainUnlessItsStepsHaveDoneIt)
{
    load();
    answer(0, 1);
    // The change has already succeeded when it is sent, so just its steps and the holdings it
    // touches matter here.
    const auto change = [](std::vector<std::vector<Core::BackendCalls::Refresh>> steps,
                           Core::BackendCalls::Holdings touched) {
        Answer done;
        done.Content = 0;
        Engine::TaskSource<Answer> sent;
        sent.set(done);
        return Core::BackendCalls::change(Core::BackendCalls::ANEW, {}, [&](auto) { return sent.task(); },
                                          {.Steps = std::move(steps), .Touched = touched});
    };
    change({}, MONEY);
    EXPECT_EQ(asked(1), 0u) << "nobody listens";
    const Engine::Subscription subscription = listen();
    EXPECT_EQ(asked(0.1), 1u) << "at its next use";
    answer(1, 2);

    change({}, SHARES);
    EXPECT_EQ(asked(1), 0u);
    Core::BackendCalls::looksTwice() = true;
    change({}, MONEY);
    EXPECT_EQ(asked(1), 1u);
    answer(2, 3);
    EXPECT_EQ(asked(3), 1u) << "the backend may have booked it late";
    answer(3, 4);
    EXPECT_EQ(asked(60), 0u);
    // The step loads the value itself, so one question has to do for both the step and the touch.
    change({{[this] { return load(); }}}, MONEY);
    EXPECT_EQ(asked(0.3), 1u);
    answer(4, 5);
    EXPECT_EQ(asked(2), 0u) << "the step's answer is fresh";
    // Asked for by hand after the change, this answer also makes the second look unnecessary.
    load();
    answer(5, 6);
    EXPECT_EQ(asked(5), 0u) << "what was asked for since is no longer doubted";
    EXPECT_EQ(heard, (std::vector<int>{1, 2, 3, 4, 5, 6}));
}

TEST_F(MirrorTest, WhatAnOrderWithoutAnAnswerTouchesIsLookedAtForAMinute)
{
    Core::BackendCalls::looksTwice() = true;
    // With a network error it stays unknown whether the backend has carried the order out, so a
    // single look would not settle it.
    const auto order = [](Core::BackendCalls::Holdings touched) {
        Answer lost;
        lost.IsNetworkError = true;
        Engine::TaskSource<Answer> sent;
        sent.set(lost);
        Core::BackendCalls::change(Core::BackendCalls::ANEW, {}, [&](auto) { return sent.task(); },
                                   {.Touched = touched});
    };
    // Answers within a second of asking, so that no open question holds up the next look.
    const auto looks = [&](int seconds) {
        std::size_t count = 0;
        for (; seconds > 0; --seconds) {
            if (const std::size_t now = asked(1)) {
                count += now;
                answer(questions.size() - 1, 1);
            }
        }
        return count;
    };
    const Engine::Subscription subscription = listen();
    EXPECT_EQ(looks(5), 1u);
    order(MONEY);
    EXPECT_EQ(looks(5), 2u);
    // Comes five seconds into the looks for MONEY and must neither add to them nor end them: 2
    // came before it, and 3 still follow.
    order(SHARES);
    EXPECT_EQ(looks(5), 0u);
    EXPECT_EQ(looks(60), 3u) << "one minute for both";
    EXPECT_EQ(looks(120), 0u);
}

TEST_F(MirrorTest, AFailedChangeIsToldThoughItsViewHasClosed)
{
    int told = 0;
    const Engine::Action<const std::optional<Server::ErrorResponse>&> count([&](const auto&) { ++told; });
    Core::BackendEvents::Untold().add(count);
    const auto change = [](const Engine::CancellationToken& view, Engine::TaskSource<Answer>& sent) {
        return Core::BackendCalls::change(Core::BackendCalls::ANEW, view, [&](auto) { return sent.task(); }, {});
    };
    Answer refused;
    refused.IsContentError = true;
    Engine::CancellationSource open, closed;
    Engine::TaskSource<Answer> first, second;
    change(open.token(), first);
    const auto result = change(closed.token(), second);
    // Both failures arrive while both views are open, and one view closes before time moves on.
    // Telling waits for that moment, so it sees the closed view and reports that failure alone.
    first.set(refused);
    second.set(refused);
    closed.cancel();
    EXPECT_EQ(told, 0) << "whoever else waits for the result would tell it a second time later";
    pass(1);
    Core::BackendEvents::Untold().remove(count);
    EXPECT_TRUE(result.isDone());
    EXPECT_EQ(told, 1);
}

TEST_F(MirrorTest, AnotherPlayerFindsNothingOfTheOneBefore)
{
    const Engine::Subscription subscription = listen();
    pass(0.1);
    answer(0, 1);
    // Left open across the sign-in, so its answer arrives for a player who has gone. The
    // subscription stays and causes a new question for bob.
    load();
    signIn(QStringLiteral("bob"));
    EXPECT_FALSE(mirror.HasValue());
    answer(1, 2);
    EXPECT_FALSE(mirror.HasValue()) << "an answer for the player before";
    EXPECT_EQ(asked(0.1), 1u);
    answer(2, 3);
    EXPECT_EQ(heard, (std::vector<int>{1, 3}));
}

TEST_F(MirrorTest, WhatEndsByItselfIsAskedForWhenItsTimeHasCome)
{
    // After 98.1 seconds the end has not come, after 102.1 it has. The answer is then still 1,
    // whose end has passed, so the mirror asks once more; 2 has no end.
    const Engine::DateTime end = Core::TimeService::UtcNow() + Engine::TimeSpan::fromSeconds(100);
    mirror.EndsAt([end](int value) { return value == 1 ? std::optional(end) : std::nullopt; });
    const Engine::Subscription subscription = listen();
    pass(0.1);
    answer(0, 1);
    EXPECT_EQ(asked(98), 0u);
    EXPECT_EQ(asked(4), 1u);
    answer(1, 1);
    EXPECT_EQ(asked(4), 1u) << "the backend's clock may be a little late";
    answer(2, 2);
    EXPECT_EQ(asked(60), 0u);
}

TEST_F(MirrorTest, WhatTurnsIsAskedForUntilItHasButAListIsBelieved)
{
    // The phone's clock is an hour ahead.
    const auto hasEnded = [](int value) {
        return value == 1 ? std::optional(Core::TimeService::UtcNow() - Engine::TimeSpan::fromSeconds(3600))
                          : std::nullopt;
    };
    const auto askedWithin = [&](double seconds) {
        std::size_t count = 0;
        for (; seconds > 0; --seconds) {
            if (const std::size_t one = asked(1)) {
                count += one;
                answer(questions.size() - 1, 1);
            }
        }
        return count;
    };
    // With EndsAt an answer whose end is already an hour past is believed, which leaves the first
    // load as the sole question in ten minutes.
    mirror.EndsAt(hasEnded);
    const Engine::Subscription subscription = listen();
    EXPECT_EQ(askedWithin(600), 1u);
    mirror.TurnsAt(hasEnded);
    mirror.Doubt();
    // With TurnsAt the same answer is doubted until it changes. The looks come closer together at
    // first and then settle at one in 120 seconds, about 5 in 600.
    EXPECT_GE(askedWithin(600), 6u);
    const std::size_t later = askedWithin(600);
    EXPECT_GE(later, 4u);
    EXPECT_LE(later, 5u) << "every two minutes";
    EXPECT_EQ(asked(130), 1u);
    answer(questions.size() - 1, 2);
    EXPECT_EQ(asked(600), 0u);
}

}  // namespace
