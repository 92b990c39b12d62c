#pragma once

#include <QString>

#include <functional>

namespace Account {

// Signs in with an account of the Android device and answers with its id token. One sign-in is pending at a time: the
// first answer goes to the latest caller and ends it, later ones are dropped. Main thread only.
class SignIn {
public:
    using Callback = std::function<void(const QString& text)>;
    static constexpr const char* CLASS = "co.morvesk.pallwix.signin.SignIn";
    static constexpr const char* OBJECT = "SignInPlugin";  // the system's answers name it

    static SignIn& Instance();

    // Throws when the phone has no such component.
    void GoogleSignIn(const QString& webClientId, Callback successCallback, Callback errorCallback);
    void ClearCallbacks();

private:
    SignIn();
    void answer(Callback SignIn::*which, const QString& text);
    Callback onSuccess;
    Callback onError;
};

}  // namespace Account
