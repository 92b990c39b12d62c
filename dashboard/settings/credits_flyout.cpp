/*
 * Lists the credited works from a bundled JSON resource, one button for each entry. Every parsed
 * entry is itself the payload of the licence flyout, so a tap hands it over without another
 * lookup.
 */
#include "dashboard/settings/credits_flyout.h"

#include "dashboard/settings/licence_flyout.h"
#include "engine/device/folders.h"
#include "engine/json/json.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

int CreditsFlyout::Identifier() const { return Game::FlyoutIdentifier::CreditsFlyout; }

void CreditsFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    // A missing resource becomes empty bytes, and a failed parse an empty list, so the flyout then
    // opens without buttons.
    const QByteArray page = Engine::Folders::resource(QStringLiteral("Licences.json")).value_or(QByteArray());
    const auto all = Engine::readJson<QList<std::shared_ptr<LicencePayload>>>(page).value;
    for (const auto& one : all.value_or(QList<std::shared_ptr<LicencePayload>>())) {
        auto* const button = Engine::Scene::instance().copy<LicenceButton>(licenceButton, licences);
        button->textLabel->SetOutsideText(one->Name);
        // The captured shared pointer keeps the entry alive after the local list is gone.
        button->onClick.add(
            [one] { UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::LicenceFlyout, one); });
    }
}

}  // namespace Dashboard
