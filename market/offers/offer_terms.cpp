#include "market/offers/offer_terms.h"

#include "core/utils/date_and_time.h"
#include "market/shared/amounts.h"

namespace UI::New::Offers {

void OfferTerms::Show(const Models::Offers::Offer& offer)
{
    offerPrice->setText(Market::cashText(offer.OfferData ? offer.OfferData->Amount : 0));
    countdown.start(this, offer.ActiveUntil, {.onTick = [this](Engine::TimeSpan left) {
                        timerText->setText(Auxiliary::DateAndTime::ToThreeSignificant(left));
                    }});
}

}  // namespace UI::New::Offers
