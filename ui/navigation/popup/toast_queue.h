#pragma once
#include "ui/navigation/popup/toast.h"

#include <deque>
#include <functional>

namespace UI {

// Toasts one after the other. The one on the screen stands at the head until it has closed.
class ToastQueue {
public:
    // `make` gives nothing, with a line in the log, when there is no layout.
    ToastQueue(std::size_t most, std::function<Toast*(int id)> make, std::function<int()> nextOrder)
        : m_most(most), m_make(std::move(make)), m_nextOrder(std::move(nextOrder))
    {
    }

    // The toast that this call has shown.
    Toast* Enqueue(int id, const Game::PayloadPtr& payload);
    std::optional<int> Current() const { return m_current ? std::optional(m_waiting.front().id) : std::nullopt; }

private:
    struct Request {
        int id = 0;
        Game::PayloadPtr payload;
    };
    Toast* showNext();
    void toastClosed();

    const std::size_t m_most;
    std::function<Toast*(int id)> m_make;
    std::function<int()> m_nextOrder;
    std::deque<Request> m_waiting;
    bool m_current = false;
};

}  // namespace UI
