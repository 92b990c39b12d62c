#pragma once
#include "bank/coins/bundles_group.h"
#include "bank/lootboxes/lootboxes_group.h"
#include "bank/personal/personalized_offers_group.h"
#include "bank/starter/starter_pack_group.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/flyout/flyout.h"

namespace Bank {

// Everything that the bank offers. It loads the sections that sell for money; the others set themselves up. Opened
// before the catalogue is ready it shows only those others, and a line that says so.
class BankFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Bank::PersonalizedOffersGroup, offersGroup)
    LAYOUT_PART(Bank::LootboxesGroup, lootboxesGroup)
    LAYOUT_PART(Bank::BundlesGroup, bundleGroup)
    LAYOUT_PART(Bank::StarterPackGroup, starterPackGroup)
    LAYOUT_PART(Engine::Behaviour, storeNotice)
    LAYOUT_PART(Engine::Button, closeBtn)

public:
    using Flyout::Flyout;
    int Identifier() const override;

protected:
    void onCreated() override;
    void onOpened() override;

private:
    void showStore(bool isReady);
    void fillStore();  // at once, or when the catalogue is ready
};

}  // namespace Bank
