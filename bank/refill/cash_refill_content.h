#pragma once
#include "core/balance/configs_service.h"
#include "game/account/player_summary.h"
#include "ui/buttons/stepped_slider.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/flyout/transaction_flyout.h"

namespace Bank {

// Turns coins into cash at the rate of the player's level. A page of the transaction sheet; its layout is CashRefill.
class CashRefillContent : public UI::TransactionContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, refillButton)
    LAYOUT_PART(UI::SteppedSlider, slider)
    LAYOUT_PART(UI::ExtendedText, rateText)
    LAYOUT_PART(UI::ExtendedText, cashAfterText)
    LAYOUT_PART(UI::ExtendedText, coinsPriceText)
    LAYOUT_PART(UI::TranslatableText, refillDescription)

public:
    using TransactionContent::TransactionContent;

    void Initialize(const std::shared_ptr<Game::ITransactionPayload>& payload) override;
    void OnOpened() override;

protected:
    void onCreated() override;

private:
    void follow(const Game::PlayerSummary& summary, const Core::BalanceConfig& config);
    qint64 coinsToCover() const;
    void showAmounts();
    void showControls();
    Engine::Task<> refill();

    Engine::BigInteger missingToBuy = 1;
    qint64 coinsToKeep = 0;
    std::optional<Engine::BigInteger> cashNeeded;  // once the player's money is known
    Game::PlayerBalance balance;
    qint64 cashPerCoin = 0;  // 0 while there is no rule for the player's level
    Engine::CancellationSource CTS{this};
};

}  // namespace Bank
