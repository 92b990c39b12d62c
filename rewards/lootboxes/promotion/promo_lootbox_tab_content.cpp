/*
 * Fills one page of the promotion popup from its payload, sells its case and reports that it was
 * seen. The content is set up at the start or the opening, whichever comes first, while the
 * purchase listener and the buy button are tied to opening; closing stops the timer and takes the
 * listener off. An estimate that arrives later comes in through the payload's event and redraws
 * only what depends on it.
 */
#include "rewards/lootboxes/promotion/promo_lootbox_tab_content.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/text/logging.h"
#include "game/property/venue_card.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Rewards {

void PromoLootboxTabContent::onCreated()
{
    RuntimeTabContent::onCreated();
    nextTabButton->onClick.add([this] { TabsGroup->OpenNextTab(); });
    previousTabButton->onClick.add([this] { TabsGroup->OpenPreviousTab(); });
    openVenueCardButton->onClick.add({this, &PromoLootboxTabContent::openPremiumVenue});
    closeButton->onClick.add({this, &PromoLootboxTabContent::closePopup});
}

// A page that slides in under the finger is not open yet, and must not be blank.
void PromoLootboxTabContent::onStarted()
{
    RuntimeTabContent::onStarted();
    setupUIContent();
    // The count includes this page itself, so a lone page gives 1 and hides both arrows, while two
    // or more show them.
    const bool hasNeighbours = parentObject()->childObjects().size() > 1;
    nextTabButton->setActive(hasNeighbours);
    previousTabButton->setActive(hasNeighbours);
}

void PromoLootboxTabContent::onContentOpened()
{
    const auto page = payload<Payload>();
    setupUIContent();
    // The first setupUIContent has started the timer already, but on a later opening it returns at
    // once, and onContentClosed has stopped the timer by then.
    countDown();
    // Only an open page listens. The pages of a popup share one close action, so if the closed
    // ones stayed subscribed, a single purchase would run it several times.
    if (auto* const shop = lootboxShop())
        shop->OnRewardReceived.add({this, &PromoLootboxTabContent::onLootboxPurchased});
    offerForSale(buyButton, page->LootboxBundle,
                 [page] { lootboxShop()->Purchase(page->LootboxBundle, page->SourceScreen); });
    logDisplayed();
}

void PromoLootboxTabContent::onContentClosed()
{
    countdown.Stop();
    // Removal has to name the same object and method as the add in onContentOpened, or the page
    // would go on reacting to purchases made on its neighbours.
    if (auto* const shop = lootboxShop())
        shop->OnRewardReceived.remove({this, &PromoLootboxTabContent::onLootboxPurchased});
}

void PromoLootboxTabContent::setupUIContent()
{
    // The first call sees false and goes on, and each later one returns here. This also keeps
    // showEstimation from being subscribed to the payload's event twice.
    if (std::exchange(isFilled, true))
        return;
    const auto page = payload<Payload>();
    const auto* const look = Core::GameSession::Configs().GetConfig<Core::LootboxUIConfig>();

    chestsChanceText->SetKey(QStringLiteral("lootbox_promoted_chance_label"), [](const QString& text) {
        return Engine::filled(text, QString(u'1' + UI::StringUtils::IconShares));
    });
    showChestsAmount(chestsAmount, page->LootboxBundle);
    chestTextureLoader->LoadSprite(look->GetChestForLootboxesAmount());
    // Started here as well as on opening, so that a page still sliding in shows its remaining
    // time.
    countDown();

    if (page->VenueData) {
        tierHighLight->LoadSprite(
            look->GetPromotedLootboxVenueHighLightForTier(PremiumVenueLook::TierOf(*page->VenueData)));
        // A copy, because the picture address may be cleared for this display only;
        // openPremiumVenue builds its card from the payload's own venue.
        Game::Venues::Venue venue = *page->VenueData;
        // Only the picture of a record waves as a flag.
        if (page->NftVenueData && !page->NftVenueData->CardURL.isEmpty() && venue.Extras)
            venue.Extras->CardUrl.clear();
        venueLook->Show(venue, page->NftVenueData);
    } else {
        Engine::Log::error("Failed to setup ui due to venue data is null");
    }

    // Subscribing and then drawing at once covers both cases: an estimate that is there already,
    // and one that AddEstimations writes into the payload later.
    page->OnEstimated.add({this, &PromoLootboxTabContent::showEstimation});
    showEstimation();
}

void PromoLootboxTabContent::showEstimation()
{
    const auto page = payload<Payload>();
    // The chances button gets the estimate even while it is empty, and gets it again when it
    // arrives. Only the profit box is hidden without one.
    lootboxRewardChancesButton->SetData(page->LootboxBundle, page->EstimatedDailyProfit, page->SourceScreen);
    estimatedProfitBox->setActive(page->EstimatedDailyProfit.has_value());
    if (page->EstimatedDailyProfit)
        estimatedProfitText->setText(UI::Amounts::shortCash(page->EstimatedDailyProfit->ProfitPerShare));
}

void PromoLootboxTabContent::countDown()
{
    const auto& promotion = payload<Payload>()->LootboxBundle.PromotedInfo;
    // A case without a promotion and one whose promotion is over are treated alike: the box is
    // hidden and no timer starts.
    const bool isRunning = promotion && !UI::Countdown::IsOver(promotion->End);
    promoDurationBox->setActive(isRunning);
    if (!isRunning)
        return;
    const auto show = [this](Engine::TimeSpan left) {
        promoDurationText->setText(Core::DateAndTime::ToThreeSignificant(left));
    };
    // The amount was drawn while the promotion still ran, so at zero it is drawn again along with
    // hiding the box.
    countdown.Start(this, promotion->End, {.onTick = show, .atZero = [this] {
                                               promoDurationBox->setActive(false);
                                               showChestsAmount(chestsAmount, payload<Payload>()->LootboxBundle);
                                           }});
}

void PromoLootboxTabContent::closePopup()
{
    // The action is empty on pages made for the venue card, as that SetData passes none, and then
    // a close or a purchase does nothing here.
    if (const auto page = payload<Payload>(); page->OnClosePressedAction)
        page->OnClosePressedAction();
}

void PromoLootboxTabContent::openPremiumVenue()
{
    const auto page = payload<Payload>();
    if (!page->VenueData) {
        Engine::Log::error("Failed to open the BuyPremiumPropertyFlyout fue to venue data is null");
        return;
    }
    Platform::AnalyticsLogger::LogEvent(Platform::Events::PROPERTY_CARD_SCREEN);
    // Whatever a case features gets a premium card, in the tier that its page has shown.
    Game::Venues::Venue venue = *page->VenueData;
    venue.IsSpecial = true;
    // The extras are optional, so they are created first where the venue has none; the tier below
    // needs a place to go.
    if (!venue.Extras)
        venue.Extras.emplace();
    // The tier is read from the payload and not from the copy, whose IsSpecial has just changed.
    // So it is worked out from the same data as the highlight in setupUIContent.
    venue.Extras->NftTier = PremiumVenueLook::TierOf(*page->VenueData);
    const auto card = Game::VenueCard::ToBuy(venue, Game::PurchaseContext::Undefined, Game::OpenFromContext::List);
    UI::ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

void PromoLootboxTabContent::logDisplayed()
{
    using Params = Platform::EventParams;
    // Content opens again whenever the player swipes back, but the event goes out once in the life
    // of the page.
    if (std::exchange(isEventLogged, true))
        return;
    const auto page = payload<Payload>();
    const Game::Lootboxes::LootboxBundle& lootbox = page->LootboxBundle;
    // Without venue data the name and id go out as empty strings. A missing promotion leaves the
    // extra amount unset, which stays distinct from a promotion that adds 0.
    Platform::AnalyticsLogger::LogEvent(
        Platform::Events::PREMIUM_LOOTBOX_SCREEN,
        {{Params::LOOTBOX_ID, lootbox.Id},
         {Params::VENUE_NAME_PREMIUM, page->VenueData ? page->VenueData->Name : QString()},
         {Params::VENUE_ID_PREMIUM, page->VenueData ? page->VenueData->Id : QString()},
         {Params::NUMBER_OF_LOOTBOXES_BASIC, lootbox.Amount},
         {Params::NUMBER_OF_LOOTBOXES_EXTRA,
          lootbox.PromotedInfo ? std::optional(lootbox.PromotedInfo->ExtraAmount) : std::nullopt},
         {Params::SOURCE_SCREEN, page->SourceScreen.Value}});
}

}  // namespace Rewards
