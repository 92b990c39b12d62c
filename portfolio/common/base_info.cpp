#include "portfolio/common/base_info.h"

#include "portfolio/common/estate.h"

namespace UI::New {

void BaseInfo::Initialize(const Payload& payload)
{
    using Skipped = VenueIconPayload::SkippableElements;
    venueAdressText->setOutsideText(Estate::place(payload.City, payload.Country));
    venueIcon->Setup({.CollectionID = payload.CollectionID,
                      .CategoryID = payload.CategoryID,
                      .Valuation = payload.Valuation,
                      .SkipElements = Skipped::Level | Skipped::TopLeft});
}

}  // namespace UI::New
