#include "dashboard/settings/credits_flyout.h"

#include "dashboard/settings/licence_flyout.h"
#include "engine/device/folders.h"
#include "engine/json/json.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Flyout {

int CreditsFlyout::Identifier() const { return UI::FlyoutIdentifier::CreditsFlyout; }

void CreditsFlyout::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    const QByteArray page = Engine::Folders::resource(QStringLiteral("Licences.json")).value_or(QByteArray());
    const auto all = Engine::readJson<QList<std::shared_ptr<LicencePayload>>>(page).value;
    for (const auto& one : all.value_or(QList<std::shared_ptr<LicencePayload>>())) {
        auto* const button = Engine::Scene::instance().copy<LicenceButton>(licenceButton, licences);
        button->textLabel->setOutsideText(one->Name);
        button->onClick.add(
            [one] { ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::LicenceFlyout, one); });
    }
}

}  // namespace UI::Flyout
