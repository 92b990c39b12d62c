#include "bank/lootboxes/lootbox_item.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "game/bank/iap_lootboxes_service.h"
#include "game/map/nft_config.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/profit_service.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "ui/loading/until_known.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {

using GameServices::Analytics::SourceScreen;

void LootboxItem::Initialize(const Payload& offered)
{
    payload = offered;
    auto* const shop = Popups::Lootbox::lootboxShop();
    buyProductButton->Init(
        payload.Product, [this, shop] { shop->Purchase(payload.Lootbox, SourceScreen::Bank()); },
        shop->OnPendingPurchase());
    buyButtonBackground->onClick.add({buyProductButton, &ProductPurchaseButton::Press});
    helpButton->onClick.add({this, &LootboxItem::OnHelpOpened});

    SetUI();
    SetTimer();
    SetVenueData();
    SetEstimation();
}

// It is hidden for the time of each purchase.
void LootboxItem::onEnabled()
{
    Behaviour::onEnabled();
    SetTimer();
}

void LootboxItem::SetUI()
{
    const Models::Lootboxes::LootboxBundle& lootbox = payload.Lootbox;
    if (const auto* const config = GameSession::configs().GetConfig<Config::PremiumContent::LootboxUIConfig>())
        chestImage->LoadSprite(config->GetChestForLootboxesAmount());

    Popups::Lootbox::showChestsAmount(timesText, lootbox);

    std::optional<qint32> mostShares;
    for (const Models::Lootboxes::Loadout& loadout : lootbox.Loadouts)
        mostShares = std::max(mostShares, loadout.Rewards ? loadout.Rewards->PremiumShares : std::nullopt);
    if (mostShares)
        sharesText->setText(Amounts::shares(*mostShares));
}

void LootboxItem::SetTimer()
{
    const auto& promotion = payload.Lootbox.PromotedInfo;
    timerText->parentObject()->setActive(promotion.has_value());
    if (promotion)
        timer.start(this, promotion->End.toUtc(), {.label = timerText, .atZero = [this] { OnExpired(); }});
}

Engine::Task<> LootboxItem::SetVenueData()
{
    const auto ask = [id = payload.Lootbox.VenueId, token = payload.Token] {
        return service<Services::IVenuesService>()->SendGetVenueById(id, token);
    };
    const auto response = co_await UI::untilKnown(ask, payload.Token);
    if (payload.Token.isCancelled() || !response.Content)
        co_return;

    const Models::Venues::Venue& venue = *response.Content;
    titleText->setOutsideText(venue.Name);
    if (!venue.Category)
        co_return;
    venueIcon->setActive(true);
    venueIcon->Setup({.CollectionID = venue.Category->CollectionID,
                      .CategoryID = venue.Category->NameID,
                      .AreaMarkerName = NFT::NFTConfig::GetNFTMarkerName(payload.Lootbox.VenueId),
                      .Tier = venue.Extras ? venue.Extras->NftTier : std::nullopt,
                      .IsArea = venue.Kind == Models::Venues::Venue::KindType::Area});
    SetBackground(venue);
}

void LootboxItem::SetBackground(const Models::Venues::Venue& venue)
{
    using BundlesLoader::Bundles::Core::AssetType;
    const auto extras = venue.Extras.value_or(Models::Venues::Extras());
    if (venue.Category->CollectionID == NFT::NFTConfig::COLLECTION_PREMIUM) {
        header->LoadSprite(
            AssetType::sprite(QStringLiteral("assets_premium"), QStringLiteral("header_bankSlot_prem_t5")));
        gradient->LoadSprite(
            AssetType::sprite(QStringLiteral("assets_gradients"), QStringLiteral("gradient_bankSlot_t5")));
        return background->Initialize(extras.CardUrl);
    }
    if (const auto* const config = GameSession::configs().GetConfig<Config::PremiumPropertyConfig>()) {
        const auto& assets = config->PremiumPropertyAssetsByTier(extras.NftTier.value_or(0));
        header->LoadSprite(assets.HeaderBankSlotPremium);
        gradient->LoadSprite(assets.GradientBankSlot);
    }
    background->Initialize(venue.Id, venue.Category->NameID);
}

Engine::Task<> LootboxItem::SetEstimation()
{
    const auto ask = [id = payload.Lootbox.VenueId, token = payload.Token] {
        return service<Services::IProfitService>()->GetBuyEstimation(id, token);
    };
    const auto response = co_await UI::untilKnown(ask, payload.Token);
    if (payload.Token.isCancelled() || !response.Content)
        co_return;
    estimations = response.Content;
    profitText->setText(Utils::StringUtils::IconCash + u' ' + Amounts::brief(estimations->ProfitPerShare));
}

void LootboxItem::OnHelpOpened()
{
    ScreensController::Instance()->EnqueuePopup(PopupIdentifier::LootboxRewardChancesPopup,
                                                std::make_shared<Popups::Lootbox::LootboxRewardChancesPayload>(
                                                    payload.Lootbox, estimations, SourceScreen::Bank()));
}

}  // namespace UI::Screens::Bank
