/*
 * Decides which popup opens, which waits and what lies on top. m_entries holds waiting and open
 * ones with the smallest priority number, the most urgent, towards the front; m_open holds those
 * that have arrived, the topmost last. Enqueue inserts an entry and openHead opens it if it is in
 * front; when a popup closes, popupClosed removes its entry and lets the next head open. Popups
 * can open or close others, or themselves, while they arrive, so state is set before each call to
 * them and checked again after it.
 */
#include "ui/navigation/popup/popup_queue.h"

#include "engine/async/main_loop.h"
#include "engine/text/logging.h"

namespace UI {

std::vector<Popup*> PopupQueue::Open() const
{
    std::vector<Popup*> all;
    for (const EntryPtr& entry : m_open) {
        if (entry->popup)
            all.push_back(entry->popup);
    }
    return all;
}

Popup* PopupQueue::Top() const
{
    const std::vector<Popup*> all = Open();
    return all.empty() ? nullptr : all.back();
}

std::vector<Engine::Ref<Popup>> PopupQueue::Leavable() const
{
    std::vector<Engine::Ref<Popup>> all;
    for (const EntryPtr& entry : m_open) {
        // Popups at the minimum priority number are left out.
        if (entry->priority > float(m_rules.minPriority))
            all.push_back(entry->popup);
    }
    return all;
}

bool PopupQueue::Contains(int id) const
{
    // Waiting entries count as well as open ones.
    return std::any_of(m_entries.begin(), m_entries.end(), [id](const EntryPtr& entry) { return entry->id == id; });
}

Popup* PopupQueue::Enqueue(int id, const Game::PayloadPtr& payload)
{
    // Must come first, or a destroyed popup could still hold the front and keep the new one
    // waiting.
    forgetDestroyed();
    if (Popup* const shown = Top(); shown && shown->Identifier() == id)
        return reopen(shown, payload);
    const EntryPtr entry = insert(id, payload);
    // Null tells the caller that there is no popup yet: the entry was refused or waits behind
    // another.
    if (!entry || m_entries.front() != entry)
        return nullptr;
    openHead();
    return entry->opened ? entry->popup.get() : nullptr;
}

Popup* PopupQueue::reopen(Popup* popup, const Game::PayloadPtr& payload)
{
    // OnReopened may close the popup. The reference is then empty, so nothing is announced and the
    // caller gets null.
    const Engine::Ref<Popup> shown = popup;
    popup->OnReopened(payload, popup->order());
    if (shown)
        m_host.announce(popup->Identifier());
    return shown;
}

int PopupQueue::priorityOf(int id) const
{
    const auto known = m_rules.priorities.find(id);
    return known == m_rules.priorities.end() ? m_rules.defaultPriority : known->second;
}

PopupQueue::EntryPtr PopupQueue::insert(int id, const Game::PayloadPtr& payload)
{
    const int wanted = priorityOf(id);
    // Ahead of those that are exactly as urgent.
    float priority = float(wanted);
    // If 5 is wanted and an entry already has 5, the new one gets 4.99 and goes in front of it, as
    // far as the bounds allow.
    if (std::any_of(m_entries.begin(), m_entries.end(), [&](const auto& entry) { return entry->priority == priority; }))
        priority = float(qBound(double(m_rules.minPriority), wanted - 0.01, double(m_rules.maxDefaultPriority)));
    if (int(m_entries.size()) > m_rules.maxWaiting && m_entries.front()->priority >= float(wanted))
        return nullptr;
    const auto entry = std::make_shared<Entry>();
    entry->id = id;
    entry->payload = payload;
    entry->priority = priority;
    const auto place =
        std::ranges::find_if(m_entries, [priority](const EntryPtr& other) { return priority < other->priority; });
    m_entries.insert(place, entry);
    return entry;
}

void PopupQueue::openHead()
{
    // A head that has begun stops the loop, so what is behind it waits until it closes.
    while (!m_entries.empty() && !m_entries.front()->begun) {
        const EntryPtr head = m_entries.front();
        const auto begun =
            std::count_if(m_entries.begin(), m_entries.end(), [](const EntryPtr& entry) { return entry->begun; });
        // Those still arriving count too. The head keeps its place and is tried again when a popup
        // closes.
        if (begun >= m_rules.maxOpen) {
            Engine::Log::info("Max popups elements are opened!");
            return;
        }
        openEntry(head);
        // One that could not be made leaves its place to the next.
        if (head->popup || head->opened)
            return;
    }
}

void PopupQueue::openEntry(const EntryPtr& entry)
{
    // Set before the popup is made, so that a nested openHead does not start the same entry twice.
    entry->begun = true;
    // It has its place. Whatever is asked for next, and as urgent, lies above it in turn.
    entry->priority = float(priorityOf(entry->id));
    // With A open, place is 1. If B opens C while arriving, m_open is A, C, and B goes in at 1: A,
    // B, C.
    const std::size_t place = m_open.size();
    try {
        const int order = m_host.nextOrder(entry->id);
        Popup* const popup = m_host.make(entry->id);
        if (!popup) {
            forget(entry);
            return;
        }
        entry->popup = popup;
        // Connected before OnInstantiated, so a popup that closes itself there is noticed and its
        // entry removed.
        popup->OnClose.add({[this, entry](Popup*) { popupClosed(entry); }});
        popup->OnInstantiated(entry->payload, order);
    } catch (...) {
        // A reference of its own, because closing the popup empties the one in the entry.
        const Engine::Ref<Popup> made = entry->popup;
        forget(entry);
        if (made)
            made->Close();
        throw;
    }
    // It closed itself while arriving, and popupClosed has already removed the entry.
    if (!entry->popup)
        return;
    entry->opened = true;
    // Those that it opened while it arrived lie above it.
    m_open.insert(m_open.begin() + std::ptrdiff_t(std::min(place, m_open.size())), entry);
    m_host.announce(entry->id);
    // Asked again, because the announcement may have led to its closing.
    if (entry->popup)
        m_host.covered();
}

void PopupQueue::popupClosed(const EntryPtr& entry)
{
    // False for a popup that closed before it had fully arrived.
    const bool known = std::exchange(entry->opened, false);
    entry->popup = {};
    forget(entry);
    // Comes before the test for an empty m_open, so lastClosed is not called when the next popup
    // takes over at once.
    Engine::MainLoop::guarded("the next popup", [this] { openHead(); });
    // What never arrived has covered nothing.
    if (known && m_open.empty())
        m_host.lastClosed();
}

void PopupQueue::forget(const EntryPtr& entry)
{
    std::erase(m_entries, entry);
    std::erase(m_open, entry);
}

void PopupQueue::forgetDestroyed()
{
    // Waiting entries have no popup either; opened tells them from those destroyed without Close.
    const auto gone = [](const EntryPtr& entry) { return entry->opened && !entry->popup; };
    std::erase_if(m_entries, gone);
    std::erase_if(m_open, gone);
}

}  // namespace UI
