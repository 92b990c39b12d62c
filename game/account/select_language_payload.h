#pragma once
#include "game/navigation/payload.h"
#include "server/models/translations.h"

#include <functional>

namespace Game {

struct SelectLanguagePayload : IFlyoutPayload {
    // Called with the chosen language, before it is set.
    std::function<void(const Server::Translations::Language&)> OnLanguageChangeCallback;
};

}  // namespace Game
