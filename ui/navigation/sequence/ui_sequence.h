#pragma once
#include "engine/async/task.h"
#include "engine/object/behaviour.h"
#include "engine/text/ordered_map.h"

#include <functional>
#include <map>

namespace UI {
class IClosable;
}

namespace UI {

enum class ProcessingType : qint32 { Once = 0, Always = 1 };

using Closable = std::shared_ptr<const IClosable>;
// The popup that an action opened, nullptr when none is due, or nullopt when that could not be found out.
using Outcome = std::optional<Closable>;

struct SequenceAction {
    int Identifier = 0;  // of the popup
    ProcessingType Type = ProcessingType::Once;
    // Opens the popup if it is due.
    std::function<Engine::Task<Outcome>()> Task;
};

struct Priorites {  // sic
    std::optional<Engine::OrderedMap<qint32>> UIPriorities;
    static void Fields(auto& model, auto& field) { field("priorities", model.UIPriorities); }
};

struct UIDictionary {
    // The name of a popup in the table of priorities; empty, with an error in the log, for one without.
    static QString GetUIElement(int identifier);
};

// Popups that are due at the same time, one after the other, in the order that the remote configuration gives.
class UISequence : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;

    // Reads the priorities. A run does it until there are some; later changes of the remote value do not count.
    void Initialize();
    // Adds to those that it has. The next run leaves out those without a priority, with an error in the log.
    void SetActions(const std::vector<SequenceAction>& actions);
    // Runs each action once, and waits until its popup has closed. An action that throws ends the run, and so does the
    // token: what has not run stays for the next one, and so does what could not find out whether it is due. One that
    // takes longer than some seconds holds up no other, and opens its popup when it is ready.
    Engine::Task<> Process(Engine::CancellationToken token = {});

private:
    using Actions = std::multimap<qint32, std::shared_ptr<const SequenceAction>>;

    void rank();
    Engine::Task<Outcome> perform(Actions::value_type entry);

    std::vector<SequenceAction> unranked;  // those that no run has seen with priorities yet
    Actions ActionQueue;
    std::optional<Engine::OrderedMap<qint32>> priorities;
};

}  // namespace UI
