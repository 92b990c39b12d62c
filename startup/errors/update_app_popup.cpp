#include "startup/errors/update_app_popup.h"

#include "core/session/game_session.h"
#include "engine/device/outside.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/store/app_store_config.h"

namespace UI::Popups {

int UpdateAppPopup::Identifier() const { return UI::PopupIdentifier::UpdateAppPopup; }

void UpdateAppPopup::onEnabled()
{
    Popup::onEnabled();
    updateButton->onClick.add({this, &UpdateAppPopup::OpenStorePage});
}

void UpdateAppPopup::OpenStorePage()
{
    const auto* const store = GameSession::Configuration->GetConfig<Config::AppStoreConfig>();
    const QString link = store ? store->LinkForThisDevice() : QString();
    if (link.isEmpty())
        return;
    Engine::Outside::instance().setStoreLinks({link});
    Engine::Outside::instance().open(link);
}

}  // namespace UI::Popups
