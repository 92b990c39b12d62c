/*
 * Fills the cards of premium venues, both for buyers and for owners. The base shows what they
 * share: the tier's artwork at once, then, from follow, the head and the section with cases, which
 * are renewed as the record's streams bring values. The derived cards add their identifier, the
 * source screen and the parameters of opening; the owner's card also follows the holding. The
 * variants for venues without an NFT change the identifier alone and inherit the rest.
 */
#include "property/premium/premium_flyouts.h"

#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/patience.h"
#include "game/map/nft_config.h"
#include "game/navigation/flyout_identifiers.h"

namespace Property {

void PremiumFlyout::OnInstantiated(const Game::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    // Comes first, because nft() looks at the stored payload and not at the argument.
    PropertyFlyout::OnInstantiated(given, sortOrder, skipAnimation);
    // At once, so that the beam does not change its colour under the player's eyes.
    if (nft())
        setContentBasedOnPremiumTier(nft()->NftTier);
}

void PremiumFlyout::setContentBasedOnPremiumTier(qint32 tier)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::PremiumPropertyConfig>();
    // Both parts are optional in the layout. If one of them or the config is missing, neither
    // sprite is changed.
    if (!config || !topHeader || !backgroundGradient)
        return;
    const Core::PremiumPropertyAssetTypes& art = config->PremiumPropertyAssetsByTier(tier);
    topHeader->LoadSprite(art.HeaderPropCardTop);
    backgroundGradient->LoadSprite(art.GradientPropCard);
}

void PremiumFlyout::follow()
{
    PropertyFlyout::follow();
    premiumInfo->categoryName->SetKey(Core::textKey(payload->CategoryName));
    // The background comes from the venue's ID and category for an NFT venue, and from the card's
    // URL for the other kind. A payload of neither type leaves it alone.
    if (nft())
        premiumInfo->downloadableBackground->Initialize(payload->ID, payload->CategoryName);
    else if (const auto* const pictured = dynamic_cast<const Game::PremiumNonNftPayload*>(payload.get()))
        premiumInfo->downloadableBackground->Initialize(pictured->CardUrl);
    section(
        [this](const Game::Share& share) {
            // With 40 shares available of 100 this reads as the shares icon followed by 40/100.
            premiumInfo->availableSharesText->setText(Engine::filled(
                QStringLiteral("{0}{1}/{2}"), UI::StringUtils::IconShares, availableShares(), share.MaxShares));
            // Made anew with each share record, since the icon carries the number of available
            // shares.
            premiumInfo->premiumVenueIcon->Setup(getIcon());
            premiumInfo->setActive(true);
        },
        record->Share.Stream());
    // Runs again for a later estimation, which LootboxInfo::Initialize allows for. The source
    // screen goes along for the purchase.
    section([this](const auto& estimation) { lootboxInfo->Initialize(payload->ID, estimation, source()); },
            Engine::orNothing(record->BuyEstimation));
}

// A venue without an NFT gets tier 0. Whether it is an area follows from its category.
Game::PremiumVenueIconPayload PremiumFlyout::getIcon() const
{
    return {.CollectionID = payload->CollectionID,
            .CategoryNameID = payload->CategoryName,
            .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(payload->ID),
            .Tier = nft() ? nft()->NftTier : 0,
            .IsArea = Game::NFTConfig::CATEGORIES_AREAs.contains(payload->CategoryName),
            .Shares = availableShares()};
}

int BuyPremiumPropertyFlyout::Identifier() const { return Game::FlyoutIdentifier::BuyPremiumPropertyFlyout; }

int BuyPremiumNonNftPropertyFlyout::Identifier() const
{
    return Game::FlyoutIdentifier::BuyPremiumNonNftPropertyFlyout;
}

// Used twice: in the parameters of opening, and through follow for the purchases made from the
// card.
Platform::SourceScreen BuyPremiumPropertyFlyout::source() const { return Platform::SourceScreen::Nearbuy(); }

BuyPremiumPropertyFlyout::Parameters BuyPremiumPropertyFlyout::openingParameters() const
{
    Parameters parameters{{Params::VENUE_ID, payload->ID},
                          {Params::VENUE_SHARES, availableShares()},
                          {Params::VENUE_NAME, payload->Name},
                          {Params::VENUE_CATEGORY, payload->CategoryID}};
    // The place's parameters are put between those of the venue and the source screen.
    parameters += placeParameters();
    parameters.append({Params::SOURCE_SCREEN, source().Value});
    return parameters;
}

int PortfolioPremiumPropertyFlyout::Identifier() const
{
    return Game::FlyoutIdentifier::PortfolioPremiumPropertyFlyout;
}

int PortfolioPremiumNonNftPropertyFlyout::Identifier() const
{
    return Game::FlyoutIdentifier::PortfolioPremiumNonNftPropertyFlyout;
}

Platform::SourceScreen PortfolioPremiumPropertyFlyout::source() const { return Platform::SourceScreen::Portfolio(); }

// The base fills the common head and the cases; followHolding then takes care of the two sections
// that only an owner's card has.
void PortfolioPremiumPropertyFlyout::follow()
{
    PremiumFlyout::follow();
    followHolding(sharesValueInfo, profitInfo);
}

PortfolioPremiumPropertyFlyout::Parameters PortfolioPremiumPropertyFlyout::openingParameters() const
{
    return ownedParameters(source().Value);
}

}  // namespace Property
