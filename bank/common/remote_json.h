#pragma once
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "platform/remote/remote_config_handler.h"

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

// The backend's clock is UTC, and so is all that is compared with it.
inline std::optional<Engine::DateTime> inUtc(const std::optional<Engine::DateTime>& date)
{
    if (!date)
        return std::nullopt;
    return date->kind() == Engine::DateKind::Local ? date->toUtc() : date->as(Engine::DateKind::Utc);
}
