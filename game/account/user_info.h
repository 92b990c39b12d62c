#pragma once
#include "server/models/authentication.h"

namespace Game {

// An account of the backend and the secret that every call carries.
using Server::UserInfo;

}  // namespace Game
