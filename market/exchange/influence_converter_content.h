#pragma once
#include "engine/object/layout_part.h"
#include "game/market/stock_exchange.h"
#include "market/exchange/graph_converter.h"
#include "market/exchange/paperwork_converter.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/flyout/transaction_flyout.h"

namespace Market {

// The page of the transaction sheet on which coins become influence: the rates while the broker is free, else the
// broker's wait. Its layout is InfluenceConverter.
class InfluenceConverterContent : public UI::TransactionContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, xButton)
    LAYOUT_PART(Market::GraphConverter, graphObject)
    LAYOUT_PART(Market::PaperworkConverter, paperworkObject)
    LAYOUT_PART(Engine::Behaviour, influenceAnimationRoot)
    LAYOUT_PART(Engine::Behaviour, loader)  // while neither is shown
    Q_PROPERTY(int chartPoints MEMBER chartPoints FINAL)

public:
    explicit InfluenceConverterContent(QQuickItem* parent = nullptr);

    void Initialize(const std::shared_ptr<Game::ITransactionPayload>&) override {}
    void OnOpened() override;

protected:
    void onCreated() override;

private:
    Engine::Task<> show();
    Engine::Task<> exchange(Deal deal);
    Engine::Task<> playEffects();

    int chartPoints = 6;
    UI::ViewMirror<Game::Broker::BusyBroker> broker;
};

}  // namespace Market
