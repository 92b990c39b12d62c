#pragma once
#include "startup/errors/error_popup.h"
#include "ui/widgets/social_media_item.h"

namespace UI::Popups::Errors {

// The servers keep failing. Shows where news may be found, and closes.
class ServerErrorPopup : public UI::Popups::Errors::ErrorPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(SocialMediaItemsList, links)
public:
    using ErrorPopup::ErrorPopup;
    int Identifier() const override;
    void OnInstantiated(const PayloadPtr& payload, int sortOrder) override;

protected:
    void onEnabled() override;

private:
    void onCloseClicked() { Close(); }
};

}  // namespace UI::Popups::Errors
