/*
 * Init shows the cards of the whole purchase, grows the title and the cards in, and only then lets
 * the player close. ShowWhatIsKnown can run again to rebuild cards, chances and offer from the
 * popup's data, until the closing animation begins. After that animation stepCompleted builds the
 * certificates, closes the popup and queues them. A purchase reported by the shop closes the popup
 * without certificates.
 */
#include "rewards/lootboxes/opening/lootbox_step_rewards_summary.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/text/text_format.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "rewards/lootboxes/opening/lootbox_events.h"
#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"

namespace Rewards {

namespace {

using Platform::SourceScreen;

// Category, Address and Extras are optional in a venue, so the fields that come from a missing
// part keep the payload's defaults.
std::shared_ptr<Game::PremiumCertificatePayload> certificateOf(const Game::Venues::Venue& venue, qint32 shares,
                                                               std::optional<qint64> sharePrice)
{
    const auto certificate = std::make_shared<Game::PremiumCertificatePayload>();
    certificate->ID = venue.Id;
    certificate->Name = venue.Name;
    certificate->Level = venue.Level;
    certificate->Shares = {shares, 0};
    if (venue.Category) {
        certificate->CollectionID = venue.Category->CollectionID;
        certificate->CategoryNameID = venue.Category->NameID;
    }
    if (venue.Address) {
        certificate->City = venue.Address->City;
        certificate->Country = venue.Address->Country;
    }
    if (venue.Extras) {
        certificate->NftTier = venue.Extras->NftTier.value_or(0);
        certificate->CardUrl = venue.Extras->CardUrl;
    }
    // The price is per share: 4 shares at 250 give 1000, multiplied in 64 bits because the price
    // is a qint64. With no price known, NewValuation keeps its default.
    if (sharePrice)
        certificate->NewValuation = *sharePrice * shares;
    return certificate;
}

}  // namespace

void LootboxStepRewardsSummary::onEnabled()
{
    Behaviour::onEnabled();
    closeButton->onClick.add({this, &LootboxStepRewardsSummary::playCloseSectionAnimation});
    if (auto* const shop = lootboxShop())
        shop->OnPurchased.add({this, &LootboxStepRewardsSummary::closePopup});
}

void LootboxStepRewardsSummary::onDisabled()
{
    // Mirrors onEnabled, so that a purchase doesn't close the popup through a summary that is
    // hidden.
    if (auto* const shop = lootboxShop())
        shop->OnPurchased.remove({this, &LootboxStepRewardsSummary::closePopup});
    Behaviour::onDisabled();
}

void LootboxStepRewardsSummary::Init(LootboxRewardPopUp* popup)
{
    lootboxRewardPopUp = popup;
    setActive(true);
    LootboxEvents::summaryDisplayed(popup->Purchase, popup->Loaded);
    ShowWhatIsKnown();

    titleContainer->setScale(0);
    cardsContainer->setScale(0);
    scaleSections(1, [this] { closeButton->setActive(true); });
}

void LootboxStepRewardsSummary::ShowWhatIsKnown()
{
    // Data that arrives during the closing animation would otherwise rebuild the cards and could
    // bring back the purchase section that was just hidden.
    if (isLeaving)
        return;
    showCards();
    lootboxRewardChancesButton->SetData(lootboxRewardPopUp->LootboxBundleToPurchase,
                                        lootboxRewardPopUp->Loaded.Estimation(lootboxRewardPopUp->Purchase.VenueId),
                                        SourceScreen::LootboxRewardScreen());
    setupPurchaseSection();
}

void LootboxStepRewardsSummary::showCards()
{
    // The old cards go first, because a repeated call would otherwise add a second set beside
    // them.
    for (Behaviour* card : cardsContainer->childObjects())
        card->destroy();
    for (const Game::Lootboxes::Rewards& chest : std::as_const(lootboxRewardPopUp->Purchase.Rewards)) {
        for (LootboxRewardCardBase* card : cardMaker->Make(chest, lootboxRewardPopUp->Loaded, cardsContainer))
            card->ShowFront(false);
    }
}

void LootboxStepRewardsSummary::setupPurchaseSection()
{
    const auto& lootbox = lootboxRewardPopUp->LootboxBundleToPurchase;
    // The test of lootbox comes first, as the right side dereferences it. With no bundle, or one
    // that offerForSale turns down, the section is hidden.
    purchaseSection->setActive(
        lootbox && offerForSale(purchaseButton, *lootbox, {this, &LootboxStepRewardsSummary::purchaseLootbox}));
    purchaseText->SetKey(QStringLiteral("lootbox_reward_show_next"), [](const QString& text) {
        const auto* const look = Core::GameSession::Configs().GetConfig<Core::LootboxUIConfig>();
        const QString caseName =
            UI::LocalizationManager::Translations().GetTranslation(QStringLiteral("lootbox_reward_short_case_name"));
        // Filled from the inside out: the case name goes into the configured gradient text, and
        // the result goes into the translated sentence.
        return Engine::filled(text, Engine::filled(look->PremiumTextGradientModification(), caseName));
    });
}

void LootboxStepRewardsSummary::purchaseLootbox()
{
    lootboxRewardPopUp->Close();
    lootboxShop()->Purchase(*lootboxRewardPopUp->LootboxBundleToPurchase, SourceScreen::LootboxRewardScreen());
}

void LootboxStepRewardsSummary::playCloseSectionAnimation()
{
    // Set before anything moves, so that ShowWhatIsKnown does nothing from here on.
    isLeaving = true;
    purchaseSection->setActive(false);
    scaleSections(0, [this] { stepCompleted(); });
}

void LootboxStepRewardsSummary::scaleSections(double to, const std::function<void()>& then)
{
    closeButton->setActive(false);
    Engine::Timeline(this)
        .append(Engine::Tween::scale(titleContainer, to, ANIMATION_DURATION))
        .join(Engine::Tween::scale(cardsContainer, to, ANIMATION_DURATION))
        .onComplete(then)
        .play();
}

void LootboxStepRewardsSummary::stepCompleted()
{
    const LootboxVenues& loaded = lootboxRewardPopUp->Loaded;
    const QList<Game::Lootboxes::Rewards>& chests = lootboxRewardPopUp->Purchase.Rewards;
    // Collected before the popup closes, because the venues and chests are read through it; they
    // are queued only after Close.
    std::vector<Game::PayloadPtr> certificates;
    for (const Game::Lootboxes::Rewards& chest : chests) {
        if (!chest.PremiumVenue)
            continue;
        const auto venue = loaded.Venue(chest.PremiumVenue->VenueId);
        // Missing data costs only this chest its certificate; the loop goes on with the others.
        if (!venue) {
            Engine::Log::error("Failed to show premium certificate popup since data for {0} is missing",
                               chest.PremiumVenue->VenueId);
            continue;
        }
        const auto certificate = certificateOf(*venue, chest.PremiumVenue->Shares, loaded.SharePrice(venue->Id));
        // Compares addresses, not contents, so only the last entry of the purchase matches, even
        // if an earlier chest held the same reward.
        certificate->ShowPortfolioButton = &chest == &chests.last();
        certificates.push_back(certificate);
    }
    lootboxRewardPopUp->Close();
    for (const Game::PayloadPtr& certificate : certificates)
        UI::ScreensController::Instance()->EnqueuePopupInTurn(Game::PopupIdentifier::PremiumPropertyCertificatePopup,
                                                              certificate);
}

void LootboxStepRewardsSummary::closePopup(const Game::BoughtBundle&) { lootboxRewardPopUp->Close(); }

}  // namespace Rewards
