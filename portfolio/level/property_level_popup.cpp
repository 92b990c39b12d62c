#include "portfolio/level/property_level_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

namespace UI::New::Level {

int PropertyLevelPopup::Identifier() const { return UI::PopupIdentifier::PropertyLevelPopup; }

void PropertyLevelPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto venue = payloadAs<Payload>(payload);
    if (!venue) {
        Engine::Log::error(QStringLiteral("Level up popup payload is null!"));
        return Close();
    }
    exitButton->onClick.add([this] { Close(); });
    levelContent->OnLevelUpFinished.add([this, venue] {
        Close();
        if (venue->OnClosed)
            venue->OnClosed();
    });
    venueName->setOutsideText(venue->Name);
    baseInfo->Initialize({venue->Country, venue->City, venue->CollectionID, venue->CategoryID, venue->Valuation});
    levelContent->OnOfferOver.add([this] { Close(); });
    levelContent->Initialize(venue->LevelUpData, venue->OwnedShares);
}

}  // namespace UI::New::Level
