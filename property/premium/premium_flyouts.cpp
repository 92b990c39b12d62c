#include "property/premium/premium_flyouts.h"

#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/async/waits.h"
#include "game/map/nft_config.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/text/amounts.h"

namespace UI::New::Property {

void PremiumFlyout::OnInstantiated(const UI::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    PropertyFlyout::OnInstantiated(given, sortOrder, skipAnimation);
    // At once, so that the beam does not change its colour under the player's eyes.
    if (nft())
        SetContentBasedOnPremiumTier(nft()->NftTier);
}

void PremiumFlyout::SetContentBasedOnPremiumTier(qint32 tier)
{
    const auto* const config = GameSession::configs().GetConfig<Config::PremiumPropertyConfig>();
    if (!config || !topHeader || !backgroundGradient)
        return;
    const Config::PremiumPropertyAssetTypes& art = config->PremiumPropertyAssetsByTier(tier);
    topHeader->LoadSprite(art.HeaderPropCardTop);
    backgroundGradient->LoadSprite(art.GradientPropCard);
}

Engine::Task<bool> PremiumFlyout::loadHead()
{
    co_await Engine::whenAll({FillCommon(), GetBuyEstimation()});
    if (!canFill(PropertyFlyout::isComplete()))
        co_return false;
    premiumInfo->categoryName->SetKey(Auxiliary::textKey(payload->CategoryName));
    premiumInfo->availableSharesText->setText(
        Engine::filled(QStringLiteral("{0}{1}/{2}"), Signs::IconShares, availableShares(), shareModel->MaxShares));
    premiumInfo->setActive(true);
    premiumInfo->premiumVenueIcon->Setup(GetIcon());
    if (nft())
        premiumInfo->downloadableBackground->Initialize(payload->ID, payload->CategoryName);
    else if (const auto* const pictured = dynamic_cast<const PremiumNonNftPayload*>(payload.get()))
        premiumInfo->downloadableBackground->Initialize(pictured->CardUrl);
    co_return true;
}

UI::PremiumVenueIconPayload PremiumFlyout::GetIcon() const
{
    return {.CollectionID = payload->CollectionID,
            .CategoryID = payload->CategoryName,
            .AreaMarkerName = NFT::NFTConfig::GetNFTMarkerName(payload->ID),
            .Tier = nft() ? nft()->NftTier : 0,
            .IsArea = NFT::NFTConfig::CATEGORIES_AREAs.contains(iconCategory()),
            .Shares = availableShares()};
}

Engine::Task<> PremiumFlyout::fillLootboxes(const GameServices::Analytics::SourceScreen& source)
{
    return lootboxInfo->Initialize(payload->ID, *buyEstimation, source);
}

int BuyPremiumPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPremiumPropertyFlyout; }

int BuyPremiumNonNftPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPremiumNonNftPropertyFlyout; }

Engine::Task<> BuyPremiumPropertyFlyout::Fill()
{
    const auto source = GameServices::Analytics::SourceScreen::Nearbuy();
    if (!co_await loadHead())
        co_return;
    co_await Engine::whenAll({GetPropertyInfo(), fillLootboxes(source)});
    if (isGone())
        co_return;
    showTiers();
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::VENUE_CATEGORY, payload->CategoryID}};
    parameters += placeParameters();
    parameters.append({Params::SOURCE_SCREEN, source.Value});
    logCardScreen(parameters);
}

bool PortfolioPremiumPropertyFlyout::isComplete() const { return PremiumFlyout::isComplete() && portfolioPropertyCard; }

int PortfolioPremiumPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::PortfolioPremiumPropertyFlyout; }

int PortfolioPremiumNonNftPropertyFlyout::Identifier() const
{
    return UI::FlyoutIdentifier::PortfolioPremiumNonNftPropertyFlyout;
}

Engine::Task<> PortfolioPremiumPropertyFlyout::Fill()
{
    const auto source = GameServices::Analytics::SourceScreen::Portfolio();
    if (!co_await loadHead())
        co_return;
    co_await Engine::whenAll({GetPropertyInfo(), GetDailyEstimation(), fillLootboxes(source)});
    if (isGone())
        co_return;
    const auto player = GetCurrentShareholder();
    if (!player)
        co_return;
    fillSharesValue(sharesValueInfo, player->Shares);
    fillProfitAndTiers(profitInfo);
    if (!isGone())
        logOwnedCardScreen(source.Value);
}

}  // namespace UI::New::Property
