#include "dashboard/settings/referral_link_popup.h"

#include "platform/input/clipboard_extension.h"
#include "platform/links/app_links.h"

namespace UI::Flyout {

void ReferralLinkPopup::onCreated()
{
    Popup::onCreated();
    closePopup->onClick.add([this] { Close(); });
    share->onClick.add([this] { inviteFriendsPlugin->Invite(referralLink); });
    copyButton->onClick.add([this] { ClipboardExtension::CopyToClipboard(referralLink); });
    showLink({});
}

void ReferralLinkPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (const auto given = std::dynamic_pointer_cast<Payload>(payload)) {
        SetupUI(given->PlayerId);
    } else {
        qCritical("Close popup due to Payload is null");
        Close();
    }
}

Engine::Task<> ReferralLinkPopup::SetupUI(QString playerId)
{
    const Engine::CancellationToken token = CTS().token();
    const QString link = co_await AppLinks::GenerateDynamicLink(playerId, token);
    if (token.isCancelled())
        co_return;
    showLink(link);
    loader->OnStop();
}

void ReferralLinkPopup::showLink(const QString& link)
{
    referralLink = link;
    reflinkText->setOutsideText(link);
    share->setInteractable(!link.isEmpty());
    copyButton->setInteractable(!link.isEmpty());
}

}  // namespace UI::Flyout
