/*
 * Gets an invite link for the given player and enables sharing and copying once it is there. An
 * empty link counts as failure: a message appears and a retry is started with the same player ID.
 */
#include "dashboard/settings/referral_link_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/input/clipboard_extension.h"
#include "platform/links/app_links.h"
#include "ui/navigation/popup/notices.h"

namespace Dashboard {

int ReferralLinkPopup::Identifier() const { return Game::PopupIdentifier::ReferralLinkPopup; }

void ReferralLinkPopup::onCreated()
{
    Popup::onCreated();
    closePopup->onClick.add([this] { Close(); });
    // The handlers read referralLink at the time of the tap, so they can be attached before a link
    // exists.
    share->onClick.add([this] { inviteFriendsPlugin->Invite(referralLink); });
    copyButton->onClick.add([this] {
        Platform::ClipboardExtension::CopyToClipboard(referralLink);
        UI::showToastOfKey(QStringLiteral("referral_link_copied"));
    });
    // Starts with an empty link, which disables both buttons.
    showLink({});
}

void ReferralLinkPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (const auto given = Game::payloadAs<Payload>(payload)) {
        setupUI(given->PlayerId);
    } else {
        Engine::Log::error("Close popup due to Payload is null");
        Close();
    }
}

// The result is true when there is nothing more to do, with a link or after cancellation, and
// false for an empty link. playerId is taken by value because the coroutine outlives the caller's
// payload pointer.
Engine::Task<bool> ReferralLinkPopup::setupUI(QString playerId)
{
    const Engine::CancellationToken token = CTS().token();
    const QString link = co_await Platform::AppLinks::GenerateDynamicLink(playerId, token);
    // Checked before any member is touched, as the popup may have been closed during the wait.
    if (token.isCancelled())
        co_return true;
    showLink(link);
    loader->OnStop();
    if (!link.isEmpty())
        co_return true;
    // Must follow showLink, which has just set the text to the empty link.
    reflinkText->SetKey(QStringLiteral("referral_link_failed"));
    linkRetry.Start([this, playerId] { return setupUI(playerId); });
    co_return false;
}

void ReferralLinkPopup::showLink(const QString& link)
{
    referralLink = link;
    reflinkText->SetOutsideText(link);
    share->setInteractable(!link.isEmpty());
    copyButton->setInteractable(!link.isEmpty());
}

}  // namespace Dashboard
