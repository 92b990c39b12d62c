#pragma once
#include "engine/object/layout_part.h"
#include "ui/backgrounds/downloadable_background.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// The head of a premium venue's card, which fills it. Its layout is PremiumBlock.
class PremiumInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::DownloadableBackground, downloadableBackground)
    LAYOUT_PART(UI::PremiumVenueIcon, premiumVenueIcon)
    LAYOUT_PART(UI::TranslatableText, categoryName)
    LAYOUT_PART(UI::ExtendedText, availableSharesText)

public:
    using Behaviour::Behaviour;
};

}  // namespace Property
