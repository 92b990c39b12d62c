#include "dashboard/settings/referral_link_popup.h"

#include "game/navigation/popup_identifiers.h"
#include "platform/input/clipboard_extension.h"
#include "platform/links/app_links.h"
#include "ui/navigation/popup/notices.h"

namespace UI::Flyout {

int ReferralLinkPopup::Identifier() const { return UI::PopupIdentifier::ReferralLinkPopup; }

void ReferralLinkPopup::onCreated()
{
    Popup::onCreated();
    closePopup->onClick.add([this] { Close(); });
    share->onClick.add([this] { inviteFriendsPlugin->Invite(referralLink); });
    copyButton->onClick.add([this] {
        ClipboardExtension::CopyToClipboard(referralLink);
        UI::showToastOfKey(QStringLiteral("referral_link_copied"));
    });
    showLink({});
}

void ReferralLinkPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (const auto given = payloadAs<Payload>(payload)) {
        SetupUI(given->PlayerId);
    } else {
        qCritical("Close popup due to Payload is null");
        Close();
    }
}

Engine::Task<bool> ReferralLinkPopup::SetupUI(QString playerId)
{
    const Engine::CancellationToken token = CTS().token();
    const QString link = co_await AppLinks::GenerateDynamicLink(playerId, token);
    if (token.isCancelled())
        co_return true;
    showLink(link);
    loader->OnStop();
    if (!link.isEmpty())
        co_return true;
    reflinkText->SetKey(QStringLiteral("referral_link_failed"));
    linkRetry.start([this, playerId] { return SetupUI(playerId); });
    co_return false;
}

void ReferralLinkPopup::showLink(const QString& link)
{
    referralLink = link;
    reflinkText->setOutsideText(link);
    share->setInteractable(!link.isEmpty());
    copyButton->setInteractable(!link.isEmpty());
}

}  // namespace UI::Flyout
