#include "property/premium/premium_flyouts.h"

#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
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

void PremiumFlyout::Follow()
{
    PropertyFlyout::Follow();
    premiumInfo->categoryName->SetKey(Auxiliary::textKey(payload->CategoryName));
    if (nft())
        premiumInfo->downloadableBackground->Initialize(payload->ID, payload->CategoryName);
    else if (const auto* const pictured = dynamic_cast<const PremiumNonNftPayload*>(payload.get()))
        premiumInfo->downloadableBackground->Initialize(pictured->CardUrl);
    Section(
        [this](const Models::Shares::Share& share) {
            premiumInfo->availableSharesText->setText(
                Engine::filled(QStringLiteral("{0}{1}/{2}"), Signs::IconShares, availableShares(), share.MaxShares));
            premiumInfo->premiumVenueIcon->Setup(GetIcon());
            premiumInfo->setActive(true);
        },
        record->Share.stream());
    Section([this](const auto& estimation) { lootboxInfo->Initialize(payload->ID, estimation, source()); },
            record->BuyEstimation.stream());
}

UI::PremiumVenueIconPayload PremiumFlyout::GetIcon() const
{
    return {.CollectionID = payload->CollectionID,
            .CategoryID = payload->CategoryName,
            .AreaMarkerName = NFT::NFTConfig::GetNFTMarkerName(payload->ID),
            .Tier = nft() ? nft()->NftTier : 0,
            .IsArea = NFT::NFTConfig::CATEGORIES_AREAs.contains(payload->CategoryName),
            .Shares = availableShares()};
}

int BuyPremiumPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPremiumPropertyFlyout; }

int BuyPremiumNonNftPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::BuyPremiumNonNftPropertyFlyout; }

GameServices::Analytics::SourceScreen BuyPremiumPropertyFlyout::source() const
{
    return GameServices::Analytics::SourceScreen::Nearbuy();
}

BuyPremiumPropertyFlyout::Parameters BuyPremiumPropertyFlyout::OpeningParameters() const
{
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::VENUE_CATEGORY, payload->CategoryID}};
    parameters += placeParameters();
    parameters.append({Params::SOURCE_SCREEN, source().Value});
    return parameters;
}

int PortfolioPremiumPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::PortfolioPremiumPropertyFlyout; }

int PortfolioPremiumNonNftPropertyFlyout::Identifier() const
{
    return UI::FlyoutIdentifier::PortfolioPremiumNonNftPropertyFlyout;
}

GameServices::Analytics::SourceScreen PortfolioPremiumPropertyFlyout::source() const
{
    return GameServices::Analytics::SourceScreen::Portfolio();
}

void PortfolioPremiumPropertyFlyout::Follow()
{
    PremiumFlyout::Follow();
    FollowHolding(sharesValueInfo, profitInfo);
}

PortfolioPremiumPropertyFlyout::Parameters PortfolioPremiumPropertyFlyout::OpeningParameters() const
{
    return ownedParameters(source().Value);
}

}  // namespace UI::New::Property
