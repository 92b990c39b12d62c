/*
 * Declares the invite popup, whose buttons depend on an asynchronously made link. The payload
 * brings the player ID, and showLink keeps the text, the buttons and the stored link in step.
 */
#pragma once
#include "core/utils/retry.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/dashboard/referral_link_payload.h"
#include "platform/plugins/invite_friends_plugin.h"
#include "ui/loading/loading_indicator.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Dashboard {

// The player's invite link, to be shared or copied once it has been made.
class ReferralLinkPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closePopup)
    LAYOUT_PART(Engine::Button, share)
    LAYOUT_PART(Engine::Button, copyButton)
    LAYOUT_PART(UI::TranslatableText, reflinkText)
    LAYOUT_PART(UI::LoadingIndicator, loader)
    LAYOUT_PART(Platform::InviteFriendsPlugin, inviteFriendsPlugin)

public:
    using Payload = Game::ReferralLinkPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    // Also serves as the repeated step of linkRetry, which is why it reports by its result whether
    // it is done.
    Engine::Task<bool> setupUI(QString playerId);
    void showLink(const QString& link);

    // Empty until a link has been made, and again after a failed attempt. Change it through
    // showLink.
    QString referralLink;
    Core::Retry linkRetry;
};

}  // namespace Dashboard
