#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "ui/lists/load_failure.h"

namespace Bank {

// The backend's bundles of contracts that the remote configuration names, in its order. Its layout is ContractBundles.
class ContractBundlesGroup : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(itemPrefab)
    LAYOUT_PART(Engine::Behaviour, container)
    LAYOUT_PART(UI::LoadFailure, loadFailed)

public:
    using Behaviour::Behaviour;

protected:
    void onStarted() override;

private:
    Engine::Task<> load();

    Engine::CancellationSource CTS{this};
};

}  // namespace Bank
