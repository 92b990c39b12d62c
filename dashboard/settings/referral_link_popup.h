#pragma once
#include "core/utils/retry.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/dashboard/referral_link_payload.h"
#include "platform/plugins/invite_friends_plugin.h"
#include "ui/loading/loading_indicator.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Flyout {

// The player's invite link, to be shared or copied once it has been made.
class ReferralLinkPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closePopup)
    LAYOUT_PART(Engine::Button, share)
    LAYOUT_PART(Engine::Button, copyButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, reflinkText)
    LAYOUT_PART(UI::Loading::Indicators::LoadingIndicator, loader)
    LAYOUT_PART(Plugins::InviteFriendsPlugin, inviteFriendsPlugin)

public:
    using Payload = ReferralLinkPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    Engine::Task<bool> SetupUI(QString playerId);
    void showLink(const QString& link);

    QString referralLink;
    Auxiliary::Retry linkRetry;
};

}  // namespace UI::Flyout
