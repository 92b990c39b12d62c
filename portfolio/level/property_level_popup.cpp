/*
 * Fills the popup for one property from its payload and ties its life to the level content: it
 * closes on exit, when construction has begun, and when the offer is over.
 */
#include "portfolio/level/property_level_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

namespace Portfolio {

int PropertyLevelPopup::Identifier() const { return Game::PopupIdentifier::PropertyLevelPopup; }

void PropertyLevelPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto venue = Game::payloadAs<Payload>(payload);
    if (!venue) {
        Engine::Log::error("Level up popup payload is null!");
        return Close();
    }
    exitButton->onClick.add([this] { Close(); });
    // Capturing venue keeps the payload alive as long as the handler. OnClosed is called only on
    // this path, not after the exit button or an expired offer.
    levelContent->OnLevelUpFinished.add([this, venue] {
        Close();
        if (venue->OnClosed)
            venue->OnClosed();
    });
    venueName->SetOutsideText(venue->Name);
    baseInfo->Initialize({venue->Country, venue->City, venue->CollectionID, venue->CategoryNameID, venue->Valuation});
    // Added before Initialize starts to follow the level, so no event can come ahead of its
    // handler.
    levelContent->OnOfferOver.add([this] { Close(); });
    levelContent->Initialize(venue->LevelUpData, venue->OwnedShares);
}

}  // namespace Portfolio
