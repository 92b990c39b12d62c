#pragma once
#include "engine/async/task.h"
#include "engine/object/behaviour.h"
#include "engine/text/ordered_map.h"

#include <functional>
#include <map>

namespace UI::Widget {
class IClosable;
}

namespace UI::OpenSequence {

enum class ProcessingType : qint32 { Once = 0, Always = 1 };

using Closable = std::shared_ptr<const UI::Widget::IClosable>;

struct SequenceAction {
    int Identifier = 0;  // of the popup
    ProcessingType Type = ProcessingType::Once;
    // Opens the popup if it is due; else it gives nothing.
    std::function<Engine::Task<Closable>()> Task;
};

namespace Models {

struct Priorites {
    std::optional<Engine::OrderedMap<qint32>> UIPriorities;
    static void Fields(auto& model, auto& field) { field("priorities", model.UIPriorities); }
};

}  // namespace Models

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

    // Reads the priorities. The first SetActions does it; later changes of the remote value do not count.
    void Initialize();
    // Adds to those that it has. One without a priority is left out, with an error in the log.
    void SetActions(const std::vector<SequenceAction>& actions);
    // Runs each action once, and waits until its popup has closed. An action that throws ends the run, and so does the
    // token: what has not run stays for the next one.
    Engine::Task<> Process(Engine::CancellationToken token = {});

private:
    std::multimap<qint32, std::shared_ptr<const SequenceAction>> ActionQueue;
    std::optional<Engine::OrderedMap<qint32>> priorities;
};

}  // namespace UI::OpenSequence
