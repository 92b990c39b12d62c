#pragma once
#include "server/models/authentication.h"

namespace Models::Auth {

// An account of the backend and the secret that every call carries.
using Server::Models::Auth::UserInfo;

}  // namespace Models::Auth
