#pragma once
#include "core/session/game_session.h"

namespace UI::Estate {

// One of the session's services, which all are there while a view of the portfolio is.
template <class T>
T& service()
{
    return *GameSession::Game->GetService<T>();
}

}  // namespace UI::Estate
