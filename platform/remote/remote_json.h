#pragma once
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "platform/remote/remote_config_handler.h"

namespace Platform {

// A value of the remote configuration that holds JSON; none when it is empty or cannot be read. What is wrong with it
// is logged behind `complaint`.
template <class T>
std::optional<T> readRemoteJson(const QString& key, const QString& complaint = {})
{
    Engine::JsonResult<T> read = Engine::readJson<T>(RemoteConfigHandler::Text(key).trimmed().toUtf8());
    if (read.error)
        Engine::Log::error(complaint + read.error->toString());
    return std::move(read.value);
}

}  // namespace Platform
