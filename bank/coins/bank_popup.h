#pragma once
#include "bank/coins/coin_pack.h"
#include "bank/flyout/bundle_group_loader.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups {

// Offers the coins that a player lacks: the first bundle that covers them, beside the medium one.
class BankPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Bank::CoinPack, leftCoinPack)
    LAYOUT_PART(UI::Screens::Bank::CoinPack, mediumCoinPack)
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(UI::Screens::Bank::BundleGroupLoader, loader)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, missingText)
    LAYOUT_PART(Engine::Behaviour, storeNotice)  // in place of the packs, when there is none

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const PayloadPtr& payload, int sortOrder) override;

private:
    Engine::Task<> Initialize();
    void offerPacks();
    void closeWhenCovered();
    void purchase(const QString& bundleID);

    qint64 coinsToBuy = 0;
};

}  // namespace UI::Popups
