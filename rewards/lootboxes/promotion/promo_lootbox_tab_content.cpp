#include "rewards/lootboxes/promotion/promo_lootbox_tab_content.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "game/property/venue_card.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Popups::Lootbox::PromotedLootboxes {

void PromoLootboxTabContent::onCreated()
{
    RuntimeTabContent::onCreated();
    nextTabButton->onClick.add([this] { TabsGroup->OpenNextTab(); });
    previousTabButton->onClick.add([this] { TabsGroup->OpenPreviousTab(); });
    openVenueCardButton->onClick.add({this, &PromoLootboxTabContent::OpenPremiumVenue});
    closeButton->onClick.add({this, &PromoLootboxTabContent::ClosePopup});
}

// A page that slides in under the finger is not open yet, and must not be blank.
void PromoLootboxTabContent::onStarted()
{
    RuntimeTabContent::onStarted();
    SetupUIContent();
    const bool hasNeighbours = parentObject()->childObjects().size() > 1;
    nextTabButton->setActive(hasNeighbours);
    previousTabButton->setActive(hasNeighbours);
}

void PromoLootboxTabContent::OnContentOpened()
{
    const auto page = payload<Payload>();
    SetupUIContent();
    countDown();
    if (auto* const shop = lootboxShop())
        shop->OnRewardReceived.add({this, &PromoLootboxTabContent::OnLootboxPurchased});
    offerForSale(buyButton, page->LootboxBundle,
                 [page] { lootboxShop()->Purchase(page->LootboxBundle, page->SourceScreen); });
    logDisplayed();
}

void PromoLootboxTabContent::OnContentClosed()
{
    countdown.stop();
    if (auto* const shop = lootboxShop())
        shop->OnRewardReceived.remove({this, &PromoLootboxTabContent::OnLootboxPurchased});
}

void PromoLootboxTabContent::SetupUIContent()
{
    if (std::exchange(isFilled, true))
        return;
    const auto page = payload<Payload>();
    const auto* const look = GameSession::configs().GetConfig<Config::PremiumContent::LootboxUIConfig>();

    chestsChanceText->SetKey(QStringLiteral("lootbox_promoted_chance_label"), [](const QString& text) {
        return Engine::filled(text, QString(u'1' + UI::Utils::StringUtils::IconShares));
    });
    showChestsAmount(chestsAmount, page->LootboxBundle);
    chestTextureLoader->LoadSprite(look->GetChestForLootboxesAmount());
    countDown();

    if (page->VenueData) {
        tierHighLight->LoadSprite(
            look->GetPromotedLootboxVenueHighLightForTier(PremiumVenueLook::tierOf(*page->VenueData)));
        venueLook->Show(*page->VenueData, page->NftVenueData);
    } else {
        qCritical("Failed to setup ui due to venue data is null");
    }

    page->OnEstimated.add({this, &PromoLootboxTabContent::showEstimation});
    showEstimation();
}

void PromoLootboxTabContent::showEstimation()
{
    const auto page = payload<Payload>();
    lootboxRewardChancesButton->SetData(page->LootboxBundle, page->EstimatedDailyProfit, page->SourceScreen);
    estimatedProfitBox->setActive(page->EstimatedDailyProfit.has_value());
    if (page->EstimatedDailyProfit)
        estimatedProfitText->setText(Amounts::shortCash(page->EstimatedDailyProfit->ProfitPerShare));
}

void PromoLootboxTabContent::countDown()
{
    const auto& promotion = payload<Payload>()->LootboxBundle.PromotedInfo;
    const bool isRunning = promotion && !Countdown::isOver(promotion->End);
    promoDurationBox->setActive(isRunning);
    if (!isRunning)
        return;
    const auto show = [this](Engine::TimeSpan left) {
        promoDurationText->setText(Auxiliary::DateAndTime::ToThreeSignificant(left));
    };
    countdown.start(this, promotion->End, {.onTick = show, .atZero = [this] {
                                               promoDurationBox->setActive(false);
                                               showChestsAmount(chestsAmount, payload<Payload>()->LootboxBundle);
                                           }});
}

void PromoLootboxTabContent::ClosePopup()
{
    if (const auto page = payload<Payload>(); page->OnClosePressedAction)
        page->OnClosePressedAction();
}

void PromoLootboxTabContent::OpenPremiumVenue()
{
    namespace Property = UI::New::Property;
    const auto page = payload<Payload>();
    if (!page->VenueData) {
        qCritical("Failed to open the BuyPremiumPropertyFlyout fue to venue data is null");
        return;
    }
    GameServices::AnalyticsLogger::LogEvent(GameServices::Analytics::Events::PROPERTY_CARD_SCREEN);
    // Whatever a case features gets a premium card, in the tier that its page has shown.
    Models::Venues::Venue venue = *page->VenueData;
    venue.IsSpecial = true;
    if (!venue.Extras)
        venue.Extras.emplace();
    venue.Extras->NftTier = PremiumVenueLook::tierOf(*page->VenueData);
    const auto card =
        Property::VenueCard::toBuy(venue, Property::PurchaseContext::Undefined, Property::OpenFromContext::List);
    ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

void PromoLootboxTabContent::logDisplayed()
{
    using Params = GameServices::Analytics::EventParams;
    if (std::exchange(isEventLogged, true))
        return;
    const auto page = payload<Payload>();
    const Models::Lootboxes::LootboxBundle& lootbox = page->LootboxBundle;
    GameServices::AnalyticsLogger::LogEvent(
        GameServices::Analytics::Events::PREMIUM_LOOTBOX_SCREEN,
        {{Params::LOOTBOX_ID, lootbox.Id},
         {Params::VENUE_NAME_PREMIUM, page->VenueData ? page->VenueData->Name : QString()},
         {Params::VENUE_ID_PREMIUM, page->VenueData ? page->VenueData->Id : QString()},
         {Params::NUMBER_OF_LOOTBOXES_BASIC, lootbox.Amount},
         {Params::NUMBER_OF_LOOTBOXES_EXTRA,
          lootbox.PromotedInfo ? std::optional(lootbox.PromotedInfo->ExtraAmount) : std::nullopt},
         {Params::SOURCE_SCREEN, page->SourceScreen.Value}});
}

}  // namespace UI::Popups::Lootbox::PromotedLootboxes
