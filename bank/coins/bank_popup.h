#pragma once
#include "bank/coins/coin_pack.h"
#include "bank/flyout/bundle_group_loader.h"
#include "ui/navigation/popup/popup.h"

namespace Bank {

// Offers the coins that a player lacks: the first bundle that covers them, beside the medium one.
class BankPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Bank::CoinPack, leftCoinPack)
    LAYOUT_PART(Bank::CoinPack, mediumCoinPack)
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(Bank::BundleGroupLoader, loader)
    LAYOUT_PART(UI::TranslatableText, missingText)
    LAYOUT_PART(Engine::Behaviour, storeNotice)  // in place of the packs, when there is none

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    Engine::Task<> initialize();
    void offerPacks();
    void closeWhenCovered();
    void purchase(const QString& bundleID);

    qint64 coinsToBuy = 0;
};

}  // namespace Bank
