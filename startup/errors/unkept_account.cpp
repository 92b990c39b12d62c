/*
 * Warns the player with a toast while the key store reports that it is not kept, checking at the
 * store's changes and whenever the program regains focus.
 */
#include "startup/errors/unkept_account.h"

#include "engine/device/key_store.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/toast.h"
#include "ui/navigation/screens_controller.h"

namespace Startup {

void UnkeptAccount::onStarted()
{
    Behaviour::onStarted();
    Engine::KeyStore::instance().isKept().subscribe([this](bool) { tell(); }).until(this);
}

void UnkeptAccount::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    if (focused)
        tell();
}

void UnkeptAccount::tell()
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    // Without a navigator nothing is recorded, so a later focus can try again; a notice already
    // held prevents a second toast.
    if (Engine::KeyStore::instance().isKept().value() || !navigator || notice)
        return;
    constexpr float READING_SECONDS = 6;
    notice = navigator->EnqueueToast(
        Game::PopupIdentifier::Toast,
        std::make_shared<UI::Toast::Payload>(QStringLiteral("account_not_kept_text"), READING_SECONDS, true));
}

}  // namespace Startup
