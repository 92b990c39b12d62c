#pragma once
#include "startup/errors/error_popup.h"
#include "ui/widgets/social_media_item.h"

namespace Startup {

// The servers keep failing. Shows where news may be found, and closes.
class ServerErrorPopup : public Startup::ErrorPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::SocialMediaItemsList, links)
public:
    using ErrorPopup::ErrorPopup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onEnabled() override;

private:
    void onCloseClicked() { Close(); }
};

}  // namespace Startup
