/*
 * Carries a sign-in to the device and its answer back. GoogleSignIn() stores two callbacks and
 * calls the native component; the answer arrives as a message, and answer() hands it to the
 * matching callback. The constructor provides the component and listens for both messages, so all
 * of it is ready once Instance() has returned.
 */
#include "account/sign_in/native_sign_in.h"

#include "account/sign_in/identity_sdk.h"
#include "engine/device/native_calls.h"

namespace Account {
namespace {

// Plays the Android side.
Engine::Task<> answerForDevice()
{
    const auto account = co_await PlatformSignInSdk::DeviceAccount().SignIn();
    // A cancelled sheet has no error text, so it gets one here and arrives through OnError like a
    // failure.
    const QString error = account.isCancelled ? QStringLiteral("cancelled") : account.error;
    Engine::NativeMessages::instance().send(QString::fromLatin1(SignIn::OBJECT),
                                            account.value ? QStringLiteral("OnTokenReceived")
                                                          : QStringLiteral("OnError"),
                                            account.value ? account.value->token : error);
}

}  // namespace

SignIn& SignIn::Instance()
{
    static SignIn instance;
    return instance;
}

SignIn::SignIn()
{
    Engine::NativeCalls::instance().provide(QString::fromLatin1(CLASS), QStringLiteral("googleSignIn"),
                                            [](const QVariantList&) {
                                                // Not awaited: the native call returns at once with
                                                // nothing, and the result follows as a message.
                                                answerForDevice();
                                                return QVariant();
                                            });
    auto& messages = Engine::NativeMessages::instance();
    const QString object = QString::fromLatin1(OBJECT);
    // The listeners are kept for good, which suits an instance that lives until the program ends.
    std::ignore = messages.listen(object, QStringLiteral("OnTokenReceived"),
                                  [this](const QString& token) { answer(&SignIn::onSuccess, token); });
    std::ignore = messages.listen(object, QStringLiteral("OnError"),
                                  [this](const QString& error) { answer(&SignIn::onError, error); });
}

void SignIn::GoogleSignIn(const QString& webClientId, Callback successCallback, Callback errorCallback)
{
    // Stored before the call, so that even an immediate answer finds them.
    onSuccess = std::move(successCallback);
    onError = std::move(errorCallback);
    // The phone's bridge adds its activity as the first argument.
    Engine::NativeCalls::instance().call(QString::fromLatin1(CLASS), QStringLiteral("googleSignIn"), {webClientId});
}

void SignIn::answer(Callback SignIn::*which, const QString& text)
{
    // A copy, because clearing empties the member.
    const Callback callback = this->*which;
    ClearCallbacks();  // first: the callback may begin another sign-in
    if (callback)
        callback(text);
}

void SignIn::ClearCallbacks()
{
    onSuccess = nullptr;
    onError = nullptr;
}

}  // namespace Account
