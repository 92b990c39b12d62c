#pragma once
#include "engine/async/cancellation.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "ui/lists/scroll/scroll_conflict_manager.h"

namespace UI {

// Base of what a page shows. It is made when its page opens for the first time, and kept. What it does while it is open
// hangs on CTS().token() and Disposables(): both end when the page closes. Overrides call their base first.
class Tab : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(UI::ScrollConflictManager, scrollConflictManager)  // of the page's list

public:
    using Behaviour::Behaviour;

    virtual void OnTabOpen();
    virtual void OnTabClose();

    Engine::CancellationSource& CTS() { return m_cts; }
    Engine::Bag& Disposables() { return *m_disposables; }

protected:
    void onDestroyed() override;

private:
    Engine::CancellationSource m_cts{this};
    std::unique_ptr<Engine::Bag> m_disposables = std::make_unique<Engine::Bag>();
};

}  // namespace UI
