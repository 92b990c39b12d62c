#include "rewards/lootboxes/opening/lootbox_step_rewards_summary.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "engine/text/text_format.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "rewards/lootboxes/opening/lootbox_events.h"
#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Popups::Lootbox::LootboxReward {

namespace {

using GameServices::Analytics::SourceScreen;

std::shared_ptr<PremiumCertificatePayload> certificateOf(const Models::Venues::Venue& venue, qint32 shares,
                                                         std::optional<qint64> sharePrice)
{
    const auto certificate = std::make_shared<PremiumCertificatePayload>();
    certificate->ID = venue.Id;
    certificate->Name = venue.Name;
    certificate->Level = venue.Level;
    certificate->Shares = {shares, 0};
    if (venue.Category) {
        certificate->CollectionID = venue.Category->CollectionID;
        certificate->CategoryID = venue.Category->NameID;
    }
    if (venue.Address) {
        certificate->City = venue.Address->City;
        certificate->Country = venue.Address->Country;
    }
    if (venue.Extras) {
        certificate->NftTier = venue.Extras->NftTier.value_or(0);
        certificate->CardUrl = venue.Extras->CardUrl;
    }
    if (sharePrice)
        certificate->NewValuation = *sharePrice * shares;
    return certificate;
}

}  // namespace

void LootboxStepRewardsSummary::onEnabled()
{
    Behaviour::onEnabled();
    closeButton->onClick.add({this, &LootboxStepRewardsSummary::PlayCloseSectionAnimation});
    if (auto* const shop = lootboxShop())
        shop->OnPurchased.add({this, &LootboxStepRewardsSummary::ClosePopup});
}

void LootboxStepRewardsSummary::onDisabled()
{
    if (auto* const shop = lootboxShop())
        shop->OnPurchased.remove({this, &LootboxStepRewardsSummary::ClosePopup});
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
    if (isLeaving)
        return;
    ShowCards();
    lootboxRewardChancesButton->SetData(lootboxRewardPopUp->LootboxBundleToPurchse,
                                        lootboxRewardPopUp->Loaded.estimation(lootboxRewardPopUp->Purchase.VenueId),
                                        SourceScreen::LootboxRewardScreen());
    SetuoPurchaseSection();
}

void LootboxStepRewardsSummary::ShowCards()
{
    for (Behaviour* card : cardsContainer->childObjects())
        card->destroy();
    for (const Models::Lootboxes::Rewards& chest : std::as_const(lootboxRewardPopUp->Purchase.Rewards)) {
        for (Cards::LootboxRewardCardBase* card : cardMaker->Make(chest, lootboxRewardPopUp->Loaded, cardsContainer))
            card->ShowFront(false);
    }
}

void LootboxStepRewardsSummary::SetuoPurchaseSection()
{
    const auto& lootbox = lootboxRewardPopUp->LootboxBundleToPurchse;
    purchaseSection->setActive(
        lootbox && offerForSale(purchaseButton, *lootbox, {this, &LootboxStepRewardsSummary::PurchaseLootbox}));
    purchaseText->SetKey(QStringLiteral("lootbox_reward_show_next"), [](const QString& text) {
        const auto* const look = GameSession::configs().GetConfig<Config::PremiumContent::LootboxUIConfig>();
        const QString caseName = UI::LocaleSystem::LocalizationManager::Translations().GetTranslation(
            QStringLiteral("lootbox_reward_short_case_name"));
        return Engine::filled(text, Engine::filled(look->PremiumTextGradientModification(), caseName));
    });
}

void LootboxStepRewardsSummary::PurchaseLootbox()
{
    lootboxRewardPopUp->Close();
    lootboxShop()->Purchase(*lootboxRewardPopUp->LootboxBundleToPurchse, SourceScreen::LootboxRewardScreen());
}

void LootboxStepRewardsSummary::PlayCloseSectionAnimation()
{
    isLeaving = true;
    purchaseSection->setActive(false);
    scaleSections(0, [this] { StepCompleted(); });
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

void LootboxStepRewardsSummary::StepCompleted()
{
    const LootboxVenues& loaded = lootboxRewardPopUp->Loaded;
    const QList<Models::Lootboxes::Rewards>& chests = lootboxRewardPopUp->Purchase.Rewards;
    std::vector<UI::PayloadPtr> certificates;
    for (const Models::Lootboxes::Rewards& chest : chests) {
        if (!chest.PremiumVenue)
            continue;
        const auto venue = loaded.venue(chest.PremiumVenue->VenueId);
        if (!venue) {
            qCritical("Failed to show premium certificate popup since data for %s is missing",
                      qPrintable(chest.PremiumVenue->VenueId));
            continue;
        }
        const auto certificate = certificateOf(*venue, chest.PremiumVenue->Shares, loaded.sharePrice(venue->Id));
        certificate->ShowPortfolioButton = &chest == &chests.last();
        certificates.push_back(certificate);
    }
    lootboxRewardPopUp->Close();
    for (const UI::PayloadPtr& certificate : certificates)
        ScreensController::Instance()->EnqueuePopupInTurn(PopupIdentifier::PremiumPropertyCertificatePopup,
                                                          certificate);
}

void LootboxStepRewardsSummary::ClosePopup(const Models::Bank::BoughtBundle&) { lootboxRewardPopUp->Close(); }

}  // namespace UI::Popups::Lootbox::LootboxReward
