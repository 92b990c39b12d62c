/*
 * Numbers questions and keeps the times of recent ones, so that the newest one at least 30 seconds
 * old can be named. Changes go out to subscribers through one shared subject.
 */
#include "core/session/touches.h"

#include "core/session/last_old_question.h"
#include "engine/async/clock.h"
#include "server/client/shared_gets.h"

#include <deque>

namespace Core::BackendCalls {
namespace {

quint64 questions = 0;

struct Question {
    std::chrono::nanoseconds askedAt{0};
    quint64 number = 0;
    bool isOld() const { return Engine::Clock::instance().steady() - askedAt >= std::chrono::seconds(30); }
};
std::deque<Question> recent;  // begins with the last old one

Engine::Subject<Touch>& subject()
{
    static Engine::Subject<Touch> subject;
    return subject;
}

}  // namespace

quint64 nextQuestion()
{
    recent.push_back({Engine::Clock::instance().steady(), ++questions});
    lastOldQuestion();
    return questions;
}

quint64 lastQuestion() { return questions; }

quint64 lastOldQuestion()
{
    // Asked 50, 40 and 10 seconds ago: the first goes, the second stays because its successor is
    // young, and its number is the answer.
    while (recent.size() > 1 && recent[1].isOld())
        recent.pop_front();
    return !recent.empty() && recent.front().isOld() ? recent.front().number : 0;
}

void touch(Holdings what, quint64 since)
{
    // Done even for an empty set, and before listeners hear of the change.
    Server::SharedGets::Instance().CloseAll();
    if (what)
        subject().publish({what, since});
}

const Engine::Subject<Touch>& touches() { return subject(); }

}  // namespace Core::BackendCalls
