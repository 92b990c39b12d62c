#pragma once
#include "core/utils/retry.h"
#include "engine/object/layout_part.h"
#include "market/exchange/graph_converter.h"
#include "market/exchange/paperwork_converter.h"
#include "ui/navigation/flyout/transaction_flyout.h"

namespace UI::Flyout::Influence {

// The page of the transaction sheet on which coins become influence: the rates while the broker is free, else the
// broker's wait. Its layout is InfluenceConverter.
class InfluenceConverterContent : public UI::Flyout::TransactionContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, xButton)
    LAYOUT_PART(UI::Flyout::Influence::GraphConverter, graphObject)
    LAYOUT_PART(UI::Flyout::Influence::PaperworkConverter, paperworkObject)
    LAYOUT_PART(Engine::Behaviour, influenceAnimationRoot)
    LAYOUT_PART(Engine::Behaviour, loader)  // while neither is shown
    Q_PROPERTY(int chartPoints MEMBER chartPoints FINAL)

public:
    using TransactionContent::TransactionContent;

    void Initialize(const std::shared_ptr<ITransactionPayload>&) override {}
    void OnOpened() override { UpdateUI(); }

protected:
    void onCreated() override;
    void onDisabled() override { cts.cancel(); }

private:
    Engine::Task<> UpdateUI();
    // Whether the broker's state is known.
    Engine::Task<bool> loadStatus(bool showError);
    Engine::Task<> exchange(Deal deal);
    Engine::Task<> playEffects();

    int chartPoints = 6;
    quint64 askedAt = 0;  // the number of the last question for the broker's state
    Engine::CancellationSource cts;
    Auxiliary::Retry missingStatus;
};

}  // namespace UI::Flyout::Influence
