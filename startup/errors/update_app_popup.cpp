/*
 * Takes a player whose app is too old to its store page: enabling the popup hooks the button, and
 * each click looks up the link for this device in the session's configuration, registers it and
 * opens it.
 */
#include "startup/errors/update_app_popup.h"

#include "core/session/game_session.h"
#include "engine/device/outside.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/store/app_store_config.h"

namespace Startup {

int UpdateAppPopup::Identifier() const { return Game::PopupIdentifier::UpdateAppPopup; }

void UpdateAppPopup::onEnabled()
{
    Popup::onEnabled();
    updateButton->onClick.add({this, &UpdateAppPopup::openStorePage});
}

void UpdateAppPopup::openStorePage()
{
    const auto* const store = Core::GameSession::Configuration->GetConfig<Platform::AppStoreConfig>();
    // A missing config and a device without a link both end as an empty string, and the click then
    // does nothing.
    const QString link = store ? store->LinkForThisDevice() : QString();
    if (link.isEmpty())
        return;
    Engine::Outside::instance().setStoreLinks({link});
    Engine::Outside::instance().open(link);
}

}  // namespace Startup
