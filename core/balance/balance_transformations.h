#pragma once
#include "core/balance/balance_config.h"

#include <memory>
#include <optional>

namespace Server::Configs {
struct Config;
}

namespace Core {

// Pictures of built-in avatars lie beside the artwork, as PNG files.
struct AvatarUrlNormalizer {
    static QString Normalize(const QString& address);
};

struct ModelTransformations {
    // Nothing, with an error in the log, for an answer that lacks what the game cannot do without.
    static std::shared_ptr<Config> ToConfig(const std::optional<Server::Configs::Config>& wire);
};

}  // namespace Core
