/*
 * Shows the cash offered, or zero without offer data, and rewrites the time left on each tick of a
 * countdown to the offer's end.
 */
#include "market/offers/offer_terms.h"

#include "core/utils/date_and_time.h"
#include "ui/text/amounts.h"

namespace Market {

void OfferTerms::Show(const Game::Offers::Offer& offer)
{
    offerPrice->setText(UI::Amounts::cash(offer.OfferData ? offer.OfferData->Amount : 0));
    countdown.Start(this, offer.ActiveUntil, {.onTick = [this](Engine::TimeSpan left) {
                        timerText->setText(Core::DateAndTime::ToThreeSignificant(left));
                    }});
}

}  // namespace Market
