#pragma once
#include "ui/navigation/popup/popup.h"

#include <functional>
#include <map>
#include <vector>

namespace UI {

// Popups that wait, and those that are open. The most urgent one (the lowest value) is at the head; equal ones keep
// their order of arrival. An entry leaves the queue when its own popup closes, so none is lost and none opens twice.
class PopupQueue {
public:
    // What it needs of the navigator.
    struct Host {
        // Nothing when there is no layout, with a line in the log.
        std::function<Popup*(int id)> make;
        std::function<int(int id)> nextOrder;
        // One has opened, or got another payload while it was on top.
        std::function<void(int id)> announce;
        std::function<void()> covered;
        std::function<void()> lastClosed;
    };
    struct Rules {
        std::map<int, int> priorities;
        int minPriority = 0;
        int maxDefaultPriority = 5;
        int defaultPriority = 2;
        int maxWaiting = 0;
        int maxOpen = 0;
    };

    explicit PopupQueue(Host host) : m_host(std::move(host)) {}
    void SetRules(Rules rules) { m_rules = std::move(rules); }

    // The popup when this call has opened it, or given it the payload.
    Popup* Enqueue(int id, const Game::PayloadPtr& payload);

    // In the order in which they have opened: the last is on top.
    std::vector<Popup*> Open() const;
    Popup* Top() const;
    // All that are open but the most urgent ones, which stop the game.
    std::vector<Engine::Ref<Popup>> Leavable() const;
    // Open or waiting.
    bool Contains(int id) const;

private:
    struct Entry {
        int id = 0;
        Game::PayloadPtr payload;
        float priority = 0;
        bool begun = false;   // its popup exists, or is being made
        bool opened = false;  // it has arrived, and the others know of it
        Engine::Ref<Popup> popup;
    };
    using EntryPtr = std::shared_ptr<Entry>;

    Popup* reopen(Popup* popup, const Game::PayloadPtr& payload);
    int priorityOf(int id) const;
    // Nothing when too many wait.
    EntryPtr insert(int id, const Game::PayloadPtr& payload);
    void openHead();
    void openEntry(const EntryPtr& entry);
    void popupClosed(const EntryPtr& entry);
    void forget(const EntryPtr& entry);
    void forgetDestroyed();

    Host m_host;
    Rules m_rules;
    std::vector<EntryPtr> m_entries;  // the head first
    std::vector<EntryPtr> m_open;
};

}  // namespace UI
