/*
 * Fills a card that sells a lootbox. Initialize stores the payload, wires the buttons and draws
 * what the payload already holds. It then starts two requests that do not wait for each other, one
 * for the venue and one for the estimated profit, and each fills its part of the card when its
 * answer is there. The payload's token stops both from drawing once it is cancelled. The estimate
 * is also kept for the popup that the help button opens.
 */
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
#include "ui/buttons/price_binding.h"
#include "ui/loading/until_known.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Bank {

using Platform::SourceScreen;

void LootboxItem::Initialize(const Payload& offered)
{
    // Stored before all else, as the buttons, the countdown and both requests read it from here.
    payload = offered;
    auto* const shop = Rewards::lootboxShop();
    // The lootbox is read from payload when the purchase starts, not copied at this point.
    buyProductButton->Init(
        payload.Product, [this, shop] { shop->Purchase(payload.Lootbox, SourceScreen::Bank()); },
        shop->OnPendingPurchase());
    UI::buyByCard(buyButtonBackground, buyProductButton->button);
    helpButton->onClick.add({this, &LootboxItem::onHelpOpened});

    setUI();
    setTimer();
    setVenueData();
    setEstimation();
}

// It is hidden for the time of each purchase.
void LootboxItem::onEnabled()
{
    Behaviour::onEnabled();
    // The time left comes from the promotion's fixed end, so starting the countdown again does not
    // lengthen it.
    setTimer();
}

void LootboxItem::setUI()
{
    const Game::Lootboxes::LootboxBundle& lootbox = payload.Lootbox;
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::LootboxUIConfig>())
        chestImage->LoadSprite(config->GetChestForLootboxesAmount());

    Rewards::showChestsAmount(timesText, lootbox);

    std::optional<qint32> mostShares;
    // An empty optional is less than any number, so loadouts without rewards or shares drop out:
    // none, 2 and 5 give 5. If all are empty, mostShares stays empty and the text is left alone.
    for (const Game::Lootboxes::Loadout& loadout : lootbox.Loadouts)
        mostShares = std::max(mostShares, loadout.Rewards ? loadout.Rewards->PremiumShares : std::nullopt);
    if (mostShares)
        sharesText->setText(UI::Amounts::shares(*mostShares));
}

void LootboxItem::setTimer()
{
    const auto& promotion = payload.Lootbox.PromotedInfo;
    // Hides the label's whole parent when there is no promotion, and then no countdown is started
    // either.
    timerText->parentObject()->setActive(promotion.has_value());
    if (promotion)
        timer.Start(this, promotion->End.toUtc(), {.label = timerText, .atZero = [this] { OnExpired(); }});
}

Engine::Task<> LootboxItem::setVenueData()
{
    // Copies the id and the token, so that asking does not need the card itself.
    const auto ask = [id = payload.Lootbox.VenueId, token = payload.Token] {
        return service<Game::IVenuesService>()->SendGetVenueById(id, token);
    };
    const auto response = co_await UI::untilKnown(ask, payload.Token);
    if (payload.Token.isCancelled() || !response.Content)
        co_return;

    const Game::Venues::Venue& venue = *response.Content;
    titleText->SetOutsideText(venue.Name);
    // The title is already set by now; a venue without a category gets no icon and no background
    // from here.
    if (!venue.Category)
        co_return;
    venueIcon->setActive(true);
    venueIcon->Setup({.CollectionID = venue.Category->CollectionID,
                      .CategoryNameID = venue.Category->NameID,
                      .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(payload.Lootbox.VenueId),
                      .Tier = venue.Extras ? venue.Extras->NftTier : std::nullopt,
                      .IsArea = venue.Kind == Game::Venues::Venue::KindType::Area});
    // setBackground reads Category directly and so relies on the return above.
    setBackground(venue);
}

void LootboxItem::setBackground(const Game::Venues::Venue& venue)
{
    using Core::AssetType;
    // Empty extras take the place of absent ones, so that both branches can read them.
    const auto extras = venue.Extras.value_or(Game::Venues::Extras());
    if (venue.Category->CollectionID == Game::NFTConfig::COLLECTION_PREMIUM) {
        header->LoadSprite(
            AssetType::Sprite(QStringLiteral("assets_premium"), QStringLiteral("header_bankSlot_prem_t5")));
        gradient->LoadSprite(
            AssetType::Sprite(QStringLiteral("assets_gradients"), QStringLiteral("gradient_bankSlot_t5")));
        // Leaves here, or the sprites and the background below would replace the premium ones.
        return background->Initialize(extras.CardUrl);
    }
    // Without this config the header and gradient stay as they are, but the background is still
    // set.
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::PremiumPropertyConfig>()) {
        // A venue without a tier is drawn as tier 0.
        const auto& assets = config->PremiumPropertyAssetsByTier(extras.NftTier.value_or(0));
        header->LoadSprite(assets.HeaderBankSlotPremium);
        gradient->LoadSprite(assets.GradientBankSlot);
    }
    background->Initialize(venue.Id, venue.Category->NameID);
}

Engine::Task<> LootboxItem::setEstimation()
{
    const auto ask = [id = payload.Lootbox.VenueId, token = payload.Token] {
        return service<Game::IProfitService>()->GetBuyEstimation(id, token);
    };
    const auto response = co_await UI::untilKnown(ask, payload.Token, UI::Tells::Nothing);
    if (payload.Token.isCancelled() || !response.Content)
        co_return;
    // Kept whole, though the card shows only the profit per share, because onHelpOpened passes it
    // on. Help that is opened before this point gets what estimations held until then.
    estimations = response.Content;
    profitText->setText(UI::StringUtils::IconCash + u' ' + UI::Amounts::brief(estimations->ProfitPerShare));
}

void LootboxItem::onHelpOpened()
{
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::LootboxRewardChancesPopup,
        std::make_shared<Game::LootboxRewardChancesPayload>(payload.Lootbox, estimations, SourceScreen::Bank()));
}

}  // namespace Bank
