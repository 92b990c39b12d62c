/*
 * Shows toasts one at a time. Enqueue adds a request unless it is a repeat or the queue is full,
 * and showNext makes a toast for the head. When that toast closes, toastClosed removes the head
 * and calls showNext again.
 */
#include "ui/navigation/popup/toast_queue.h"

namespace UI {

namespace {

bool saysTheSame(const Game::PayloadPtr& a, const Game::PayloadPtr& b)
{
    const auto one = payloadAs<Toast::Payload>(a), other = payloadAs<Toast::Payload>(b);
    // The time on the screen is not compared, so the same text with another TTL is still a repeat.
    return one && other && one->TextValue == other->TextValue && one->IsTranslationKey == other->IsTranslationKey;
}

}  // namespace

Toast* ToastQueue::Enqueue(int id, const Game::PayloadPtr& payload)
{
    // A view whose requests all fail says so once.
    const bool isKnown =
        std::ranges::any_of(m_waiting, [&](const Request& one) { return saysTheSame(one.payload, payload); });
    // The toast on the screen still counts: with m_most at 3, one is shown and two wait, and a
    // fourth is dropped.
    if (!isKnown && m_waiting.size() < m_most)
        m_waiting.push_back({id, payload});
    return showNext();
}

Toast* ToastQueue::showNext()
{
    while (!m_current && !m_waiting.empty()) {
        // A copy, since the toast may close during OnInstantiated, and toastClosed then removes
        // the head.
        const Request request = m_waiting.front();
        const int order = m_nextOrder();
        Toast* const made = m_make(request.id);
        if (!made) {
            m_waiting.pop_front();
            continue;
        }
        m_current = true;
        const Engine::Ref<Toast> toast = made;
        // Connected before OnInstantiated, which may already call Close on a bad payload;
        // otherwise the queue would stay blocked.
        toast->OnClose.add({[this](Popup*) { toastClosed(); }});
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

}  // namespace UI
