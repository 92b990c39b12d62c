#include "core/session/touches.h"

#include "engine/reactive/operators.h"
#include "server/client/shared_gets.h"

namespace BackendCalls {
namespace {

quint64 questions = 0;

Engine::Subject<Touch>& subject()
{
    static Engine::Subject<Touch> subject;
    return subject;
}

}  // namespace

quint64 nextQuestion() { return ++questions; }

quint64 lastQuestion() { return questions; }

void touch(Holdings what, quint64 since)
{
    Server::Client::SharedGets::instance().closeAll();
    if (what)
        subject().publish({what, since});
}

const Engine::Subject<Touch>& touches() { return subject(); }

Engine::Stream<Touch> touchesOf(Holdings any)
{
    return Engine::filter(subject().stream(), [any](const Touch& touch) { return bool(touch.what & any); });
}

}  // namespace BackendCalls
