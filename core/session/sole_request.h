#pragma once
#include "engine/async/task.h"

#include <optional>

namespace BackendCalls {

// A request that makes or books something each time, and that its caller may give up waiting for. While it is on its
// way, whoever asks again waits for the same answer; one that came while nobody waited is there for the next to ask.
template <class Response>
class SoleRequest {
public:
    template <class Send>
    Engine::Task<Response> ask(Send send)
    {
        // A failure that nobody has seen says nothing about now.
        if (!m_answer || (m_answer->isDone() && !m_answer->result().HasNoErrors()))
            m_answer = send();
        return *m_answer;
    }
    // To be called with the answer in hand: the next one to ask sends anew.
    void forget() { m_answer.reset(); }

private:
    std::optional<Engine::Task<Response>> m_answer;
};

}  // namespace BackendCalls
