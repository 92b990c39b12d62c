/*
 * Ties one case's layout parts to the data they show. The owner hands everything over in a single
 * Payload through Initialize and hears back through OnExpired; LootboxesGroup is such an owner,
 * and it spawns, subscribes and initializes in that order.
 */
#pragma once
#include "engine/async/task.h"
#include "game/map/venue.h"
#include "game/rewards/lootbox_payloads.h"
#include "ui/backgrounds/downloadable_background.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Bank {

// A case of chests in the bank, with the venue that it features. Its layout is BankLootboxCard.
class LootboxItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::DownloadableBackground, background)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, gradient)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, header)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, chestImage)
    LAYOUT_PART(UI::ExtendedText, titleText)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::ExtendedText, profitText)
    LAYOUT_PART(UI::TranslatableText, timesText)
    LAYOUT_PART(UI::PremiumVenueIcon, venueIcon)
    LAYOUT_PART(Engine::Button, buyButtonBackground)
    LAYOUT_PART(UI::ProductPurchaseButton, buyProductButton)
    LAYOUT_PART(Engine::Button, helpButton)

public:
    // LootboxesGroup fills this with a product that the store has already given for the bundle's
    // Sku, and with the token of the load that spawned the card.
    struct Payload {
        Game::Lootboxes::LootboxBundle Lootbox;
        Platform::Product Product;
        Engine::CancellationToken Token;  // the section's
    };

    using Behaviour::Behaviour;
    // LootboxesGroup adds its OnExpired handler before this call, so an expiry raised during the
    // setup is heard too.
    void Initialize(const Payload& offered);

    // LootboxesGroup destroys the card in its handler, so code that raises this should not count
    // on the card afterwards.
    Engine::Event<> OnExpired;  // its promotion has ended

protected:
    void onEnabled() override;

private:
    void setUI();
    void setTimer();
    Engine::Task<> setVenueData();
    void setBackground(const Game::Venues::Venue& venue);
    Engine::Task<> setEstimation();
    void onHelpOpened();

    Payload payload;
    std::optional<Game::Profit::BuyEstimation> estimations;
    UI::Countdown timer;
};

}  // namespace Bank
