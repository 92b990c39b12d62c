#pragma once
#include "game/portfolio/paperwork_service.h"
#include "game/portfolio/rent_models.h"
#include "game/property/portfolio_card.h"
#include "game/property/property_payload.h"
#include "game/property/shares.h"
#include "game/property/venue_details.h"
#include "ui/loading/view_mirror.h"

namespace Property {

// What the backend tells of a venue, for whoever shows it. Each part is asked for by itself while somebody listens to
// it, until it is known, and again when a trade, the turn of the trend or the end of a boost may have changed it.
class VenueRecord : public Engine::Owner {
public:
    // Of one share.
    struct Terms {
        Game::Portfolio::Price Price;
        std::optional<float> Trend;           // while the venue's category is the trend
        std::optional<Engine::DateTime> End;  // of the trend that was known when the price was asked for
    };
    struct Holding {
        Game::Portfolio::ShareHolder Player;
        Game::GetPortfolioCard Card;
    };

    explicit VenueRecord(const Game::PropertyPayload& shown);

    // Whether something that is listened to could not be loaded, at each change.
    Engine::Stream<bool> IsRefused();
    // None while it is not known.
    std::optional<qint64> LevelNow() const { return Level.HasValue() ? std::optional(Level.Value()) : std::nullopt; }
    // Tries that again without a pause.
    Engine::Task<> Retry();

    UI::ViewMirror<Game::Venues::Venue> Venue;
    UI::ViewMirror<qint64> Level;
    UI::ViewMirror<Game::Share> Share;
    UI::ViewMirror<QList<Game::Portfolio::ShareHolder>> Shareholders;
    UI::ViewMirror<Game::ShareholdersTiers> Tiers;
    UI::ViewMirror<Terms> Price;
    UI::ViewMirror<Game::Profit::BuyEstimation> BuyEstimation;
    UI::ViewMirror<Game::PrintShares> Printing;
    // None when the player has no shares.
    UI::ViewMirror<std::optional<Holding>> Owned;
    UI::ViewMirror<Game::Profit::Estimate> DailyEstimation;
    UI::ViewMirror<std::optional<Game::PaperworkInfo>> Paperwork;

private:
    std::array<Core::BackendCalls::Record*, 11> m_parts{&Venue, &Level,           &Share,         &Shareholders,
                                                        &Tiers, &Price,           &BuyEstimation, &Printing,
                                                        &Owned, &DailyEstimation, &Paperwork};
};

}  // namespace Property
