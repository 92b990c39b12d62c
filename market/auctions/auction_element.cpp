/*
 * Fills one row with an auction and its venue, and keeps its countdown current. SetData stores
 * both, then derives the colours, texts and icon from them, while Tick renews only the time left.
 * The row and its button lead to the same flyout, which gets the auction and venue that were
 * stored last.
 */
#include "market/auctions/auction_element.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "game/account/player_service.h"
#include "game/market/auction_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/running_trend.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_utils.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Market {

void AuctionElement::onCreated()
{
    Button::onCreated();
    onClick.add({this, &AuctionElement::OpenAuctionFlyout});
    ctaButton->onClick.add({this, &AuctionElement::OpenAuctionFlyout});
}

void AuctionElement::SetData(const Game::Auction& newAuction, const Game::Venues::Venue& newVenue)
{
    // Stored first, since showType, showIcon, Tick and a later tap read these members and not the
    // arguments.
    auction = newAuction;
    venue = newVenue;
    showType(auction.StandingOf(service<Game::IPlayerService>()->CurrentPlayerID()));
    price->setText(UI::Amounts::shortCash(auction.MinimumBid));
    venueName->SetOutsideText(venue.Name);
    venuePlace->SetOutsideText(venue.Address ? venue.Address->GetShortAddress() : QString());
    sharesValue->setText(UI::Amounts::shortCash(auction.SharesValue()));
    shares->setText(UI::Amounts::shares(auction.Shares, Core::TextColorStyle::Primary));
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
    using namespace UI::StringUtils;
    // Indexed by the number of the standing, so these rows must keep the order of the values in
    // Game::Standing. A new standing needs a row here too, or the index would run past the end.
    const Look looks[] = {
        {defaultColorScheme, "assets_ui", "list_tile_box_01", IconHammerWhite},
        {playersPropertyColorScheme, "assets_lists", "list_tile_auction_neutral", IconHammerWhite},
        {bidWinningColorScheme, "assets_lists", "list_tile_auction_winning", IconHammerGreen},
        {bidLoosingColorScheme, "assets_lists", "list_tile_auction_outbid", IconHammerRed},
    };
    const Look& look = looks[int(type)];
    // By default the price has no ground of its own. The player's own auction loses the button,
    // but a tap on the row still opens it.
    priceBackground->setActive(type != AuctionElementType::Default);
    ctaButton->setActive(type != AuctionElementType::PlayerProperty);
    priceBackground->SetStyle(look.scheme->priceBackgroundColorStyleID);
    priceBackground->setAlpha(look.scheme->backgroundColorAlpha);
    background->LoadSprite(QLatin1String(look.bundle), QLatin1String(look.bundle), QLatin1String(look.sprite));
    // Without a list of bidders the hammer stands alone; with three bidders a 3 follows it.
    bidders->setText(look.hammer + (auction.Bidders ? QString::number(auction.Bidders->size()) : QString()));
}

void AuctionElement::showIcon()
{
    Game::VenueIconPayload icon{.SkipElements = Game::VenueIconPayload::SkippableElements::Level};
    // A venue without a category leaves these fields at their defaults, and gets no trend mark.
    if (const auto& category = venue.Category) {
        icon.CollectionID = category->CollectionID;
        icon.CategoryNameID = category->NameID;
        icon.Valuation = category->ValuationLevel;
        if (Game::RunningTrend::covers(category->Id))
            icon.TopLeft = Game::VenueIconPayload::Decoration::Trend;
    }
    venueIcon->Setup(icon);
}

void AuctionElement::Tick()
{
    using Presets = UI::UILayoutUtils;
    const Engine::TimeSpan left = UI::Countdown::TimeLeft(auction.EndDate);
    // The style changes as soon as totalMinutes() is no longer above 1, so at exactly one minute
    // it is already the negative one.
    timeLeft->SetStyle(left.totalMinutes() > 1 ? Presets::BodyInfoPrimary : Presets::BodyInfoNegative);
    timeLeft->setText(Core::DateAndTime::ToTwoSignificant(left));
}

void AuctionElement::OpenAuctionFlyout()
{
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::AuctionPropertyFlyout,
                                                     std::make_shared<Game::AuctionPayload>(auction, venue));
}

}  // namespace Market
