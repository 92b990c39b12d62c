#pragma once
#include "ui/navigation/popup/toast.h"

#include <deque>
#include <functional>

// Toasts one after the other. The one on the screen stands at the head until it has closed.
class ToastQueue {
public:
    // `make` gives nothing, with a line in the log, when there is no layout.
    ToastQueue(std::size_t most, std::function<UI::Widget::Toast*(int id)> make, std::function<int()> nextOrder)
        : m_most(most), m_make(std::move(make)), m_nextOrder(std::move(nextOrder))
    {
    }

    // The toast that this call has shown.
    UI::Widget::Toast* enqueue(int id, const UI::PayloadPtr& payload);
    std::optional<int> current() const { return m_current ? std::optional(m_waiting.front().id) : std::nullopt; }

private:
    struct Request {
        int id = 0;
        UI::PayloadPtr payload;
    };
    UI::Widget::Toast* showNext();
    void toastClosed();

    const std::size_t m_most;
    std::function<UI::Widget::Toast*(int id)> m_make;
    std::function<int()> m_nextOrder;
    std::deque<Request> m_waiting;
    bool m_current = false;
};
