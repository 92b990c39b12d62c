#include "market/offers/offer_terms.h"

#include "core/utils/date_and_time.h"
#include "ui/text/amounts.h"

namespace UI::New::Offers {

void OfferTerms::Show(const Models::Offers::Offer& offer)
{
    offerPrice->setText(Amounts::cash(offer.OfferData ? offer.OfferData->Amount : 0));
    countdown.start(this, offer.ActiveUntil, {.onTick = [this](Engine::TimeSpan left) {
                        timerText->setText(Auxiliary::DateAndTime::ToThreeSignificant(left));
                    }});
}

}  // namespace UI::New::Offers
