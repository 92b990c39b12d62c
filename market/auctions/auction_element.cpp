#include "market/auctions/auction_element.h"

#include "core/utils/date_and_time.h"
#include "game/market/auction_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/running_trend.h"
#include "market/shared/trader.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_utils.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Marketplace {

void AuctionElement::onCreated()
{
    Button::onCreated();
    onClick.add({this, &AuctionElement::OpenAuctionFlyout});
    ctaButton->onClick.add({this, &AuctionElement::OpenAuctionFlyout});
}

void AuctionElement::SetData(std::optional<Models::Marketplace::Auction> newAuction,
                             std::optional<Models::Venues::Venue> newVenue)
{
    const bool isComplete = newAuction && newVenue;
    auction = isComplete ? std::move(newAuction) : std::nullopt;
    venue = isComplete ? std::move(newVenue) : std::nullopt;
    details->setActive(isComplete);
    if (!isComplete) {
        showType(AuctionElementType::Default);
        qCritical("Auction and Venue datas are null");
        return;
    }
    showType(auction->StandingOf(service<Services::IPlayerService>()->CurrentPlayerID()));
    price->setText(Amounts::shortCash(auction->MinimumBid));
    venueName->setOutsideText(venue->Name);
    venuePlace->setOutsideText(venue->Address ? venue->Address->GetShortAddress() : QString());
    sharesValue->setText(Amounts::shortCash(auction->SharesValue()));
    shares->setText(Amounts::shares(auction->Shares, Config::UI::TextColorStyle::Primary));
    Tick();
    showIcon();
}

void AuctionElement::showType(AuctionElementType type)
{
    struct Look {
        const AuctionColorScheme* scheme;
        const char* bundle;
        const char* sprite;
        QString hammer;
    };
    using namespace UI::Utils::StringUtils;
    const Look looks[] = {
        {defaultColorScheme, "assets_ui", "list_tile_box_01", IconHammerWhite},
        {playersPropertyColorScheme, "assets_lists", "list_tile_auction_neutral", IconHammerWhite},
        {bidWinningColorScheme, "assets_lists", "list_tile_auction_winning", IconHammerGreen},
        {bidLoosingColorScheme, "assets_lists", "list_tile_auction_outbid", IconHammerRed},
    };
    const Look& look = looks[int(type)];
    priceBackground->setActive(type != AuctionElementType::Default);
    priceBackground->SetStyle(look.scheme->priceBackgroundColorStyleID);
    priceBackground->setAlpha(look.scheme->backgroundColorAlpha);
    background->LoadSprite(QLatin1String(look.bundle), QLatin1String(look.bundle), QLatin1String(look.sprite));
    bidders->setText(look.hammer
                     + (auction && auction->Bidders ? QString::number(auction->Bidders->size()) : QString()));
}

void AuctionElement::showIcon()
{
    VenueIconPayload icon{.SkipElements = VenueIconPayload::SkippableElements::Level};
    if (const auto& category = venue->Category) {
        icon.CollectionID = category->CollectionID;
        icon.CategoryID = category->NameID;
        icon.Valuation = category->ValuationLevel;
        if (RunningTrend::covers(category->Id))
            icon.TopLeft = VenueIconPayload::Decoration::Trend;
    }
    venueIcon->Setup(icon);
}

void AuctionElement::Tick()
{
    if (!auction) {
        qCritical("No auction data!");
        return;
    }
    using Presets = Config::UI::UILayoutUtils;
    const Engine::TimeSpan left = Countdown::timeLeft(auction->EndDate);
    timeLeft->SetStyle(left.totalMinutes() > 1 ? Presets::BodyInfoPrimary : Presets::BodyInfoNegative);
    timeLeft->setText(Auxiliary::DateAndTime::ToTwoSignificant(left));
}

void AuctionElement::OpenAuctionFlyout()
{
    if (auction) {
        ScreensController::Instance()->EnqueueFlyout(FlyoutIdentifier::AuctionPropertyFlyout,
                                                     std::make_shared<New::AuctionPayload>(*auction, *venue));
    }
}

}  // namespace UI::Screens::Marketplace
