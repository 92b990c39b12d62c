/*
 * Asks for a rating and stores the outcome in the settings. On Android the confirm button starts
 * the store's review flow, which reports back through hasRated(); elsewhere confirming ends like
 * declining. Both endings close the popup.
 */
#include "ui/popups/rate_us_popup.h"

#include "core/settings/settings_service.h"
#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/store/rate_app_flow.h"

using Core::SettingsKey;

namespace UI {

int RateUsPopup::Identifier() const { return Game::PopupIdentifier::RateUsPopup; }

void RateUsPopup::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add({this, &RateUsPopup::RateUsDeclined});
    rateButton->onClick.add({this, &RateUsPopup::RateUsConfirmed});
}

void RateUsPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    // Kept for RateUsDeclined(), which needs the level long after this call.
    m_payload = Game::payloadAs<Payload>(payload);
}

void RateUsPopup::RateUsConfirmed()
{
    const Engine::Platform& platform = Engine::Platform::instance();
    if (platform.isAndroid()) {
        const Platform::RateAppFlow flow(Engine::Action<>(this, &RateUsPopup::hasRated));
        Engine::startRoutine(this, [&flow] { return flow.RequestReviewFlow(); });
        return;
    }
    Engine::Log::info(platform.isIos() ? QStringLiteral("REQUEST IOS finished")
                                       : QStringLiteral("Unsupported platform"));
    // Nobody tells here whether he rated: he is asked again as late as one who declined, not at each visit of the map.
    RateUsDeclined();
}

void RateUsPopup::hasRated()
{
    // Set only here, so that confirming alone doesn't count as having rated.
    SettingsKey::RATE_US_RATED.SetValue(true);
    Close();
}

void RateUsPopup::RateUsDeclined()
{
    // Without a fitting payload there is no level to store, and the popup just closes. With level
    // 12 the setting becomes 12.
    if (m_payload)
        SettingsKey::RATE_US_SHOWN_ON_LEVEL.SetValue(m_payload->PlayerLevel);
    Close();
}

}  // namespace UI
