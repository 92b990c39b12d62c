#pragma once
#include <QString>

namespace Models::Auth {

// An account of the backend and the secret that every call carries.
struct UserInfo {
    QString PlayerId;
    QString Token;
};

}  // namespace Models::Auth
