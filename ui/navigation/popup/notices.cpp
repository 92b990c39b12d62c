/*
 * Queues toasts and tips with the navigator, and drops them while there is none. Both toast
 * functions go through enqueueToast and differ only in whether the text is a translation key;
 * showFault writes to the log as well.
 */
#include "ui/navigation/popup/notices.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/toast.h"
#include "ui/navigation/screens_controller.h"
#include "ui/popups/tip_popup.h"

namespace UI {
namespace {

void enqueueToast(const QString& text, bool isKey)
{
    if (ScreensController* const navigator = ScreensController::Instance())
        navigator->EnqueueToast(Game::PopupIdentifier::Toast, std::make_shared<Toast::Payload>(text, isKey));
}

}  // namespace

void showToast(const QString& text) { enqueueToast(text, false); }

void showToastOfKey(const QString& key) { enqueueToast(key, true); }

void showFault(const QString& fault)
{
    // Logged first and on its own, so the fault is recorded even when no navigator can show the
    // toast.
    Engine::Log::error(fault);
    showToastOfKey(QStringLiteral("error_fault_text"));
}

void showTip(const QString& key, TextTranslatable::Transformation transformation, Engine::Behaviour* target,
             const TipPlace& place)
{
    if (ScreensController* const navigator = ScreensController::Instance()) {
        navigator->EnqueuePopup(
            Game::PopupIdentifier::TipPopup,
            std::make_shared<TipPopup::Payload>(key, std::move(transformation), target, place.Size, place.Offset));
    }
}

}  // namespace UI
