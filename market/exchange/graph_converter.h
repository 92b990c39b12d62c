#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/look/line_chart.h"
#include "game/account/player_summary.h"
#include "game/market/stock_exchange.h"
#include "market/exchange/converter_timer.h"
#include "ui/buttons/stepped_slider.h"
#include "ui/text/extended_text.h"

namespace Market {

// An exchange as the player saw it when tapping.
struct Deal {
    QString RateID;
    qint64 Influence = 0;
    qint64 Coins = 0;
};

// The latest rates, and the choice of how many coins to spend at the newest. It follows the rates until it is hidden.
class GraphConverter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::LineChart, chart)
    LAYOUT_PART(UI::ExtendedText, costPerCoin)
    LAYOUT_PART(UI::ExtendedText, influenceToTake)
    LAYOUT_PART(UI::ExtendedText, costInCoins)
    LAYOUT_PART(UI::SteppedSlider, coinsSlider)
    LAYOUT_PART(Engine::Button, exchangeButton)
    LAYOUT_PART(Market::ConverterTimer, converterTimer)

public:
    static constexpr int GRAPH_TIMER_SECONDS = 15;
    static constexpr QLatin1String INFLUENCE_TEXT{"Influence"};

    struct Payload {
        int Points = 0;
        std::function<void()> OnGraphUpdate;  // asks for a new graph
        std::function<Engine::Task<>(Deal)> OnExchange;
    };

    using Behaviour::Behaviour;

    void Initialize(Payload newPayload);

protected:
    void onDisabled() override;

private:
    void updateGraph(const Game::PriceGraph& graph);
    void setSlider();
    qint64 coins() const { return balance ? balance->Coins : 0; }
    void onSliderValueChanged(qint64) { showDeal(); }
    Deal deal() const;
    void showDeal();
    Engine::Task<> exchange();

    Payload payload;
    std::optional<Game::StampPrice> rate;  // none for a graph without points
    std::optional<Game::PlayerBalance> balance;
    Engine::Bag subscriptions;
};

}  // namespace Market
