#include "ui/navigation/popup/toast_queue.h"

using UI::Widget::Toast;

Toast* ToastQueue::enqueue(int id, const UI::PayloadPtr& payload)
{
    if (m_waiting.size() < m_most)
        m_waiting.push_back({id, payload});
    return showNext();
}

Toast* ToastQueue::showNext()
{
    while (!m_current && !m_waiting.empty()) {
        const Request request = m_waiting.front();
        const int order = m_nextOrder();
        Toast* const made = m_make(request.id);
        if (!made) {
            m_waiting.pop_front();
            continue;
        }
        m_current = true;
        const Engine::Ref<Toast> toast = made;
        toast->OnClose.add({[this](UI::Widget::Popup*) { toastClosed(); }});
        toast->OnInstantiated(request.payload, order);
        return toast;
    }
    return nullptr;
}

void ToastQueue::toastClosed()
{
    m_waiting.pop_front();
    m_current = false;
    showNext();
}
