#pragma once
#include "core/balance/balance_config.h"

#include <memory>
#include <optional>

namespace Server::Models::Configs {
struct Config;
}

// Pictures of built-in avatars lie beside the artwork, as PNG files.
struct AvatarUrlNormalizer {
    static QString Normalize(const QString& address);
};

namespace Services::Configs {

struct ModelTransformations {
    // Nothing, with an error in the log, for an answer that lacks what the game cannot do without.
    static std::shared_ptr<Models::Configs::Config>
    ToConfig(const std::optional<Server::Models::Configs::Config>& wire);
};

}  // namespace Services::Configs
