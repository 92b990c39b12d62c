#pragma once
#include "engine/text/date_time.h"
#include "engine/text/logging.h"

#include <QList>

#include <optional>

// What the conversions from the backend's records to the game's models share.
namespace Core::Conversion {

template <class T>
using Maybe = const std::optional<T>&;

// Logs why there is no model.
inline std::nullopt_t failed(const char* message)
{
    Engine::Log::error(message);
    return std::nullopt;
}

// The usual complaint about a record that is missing.
inline std::nullopt_t missing(const char* serverModel, const char* gameModel = nullptr)
{
    Engine::Log::error("Failed to convert {0} server model to {1} game model due to object provided being null",
                       serverModel, gameModel ? gameModel : serverModel);
    return std::nullopt;
}

// In UTC; the minimum stands for no date and stays.
inline Engine::DateTime instant(const Engine::DateTime& date) { return date.isMinimum() ? date : date.toUtc(); }

inline Engine::DateTime instant(const QString& text)
{
    return instant(Engine::DateTime::parse(text).value_or(Engine::DateTime()));
}

// For the dates of the remote configuration, where one that names no zone is UTC already.
inline std::optional<Engine::DateTime> inUtc(const std::optional<Engine::DateTime>& date)
{
    if (!date)
        return std::nullopt;
    return date->kind() == Engine::DateKind::Local ? date->toUtc() : date->as(Engine::DateKind::Utc);
}

// For a model that is its record with some functions more.
template <class Model, class Record>
std::optional<Model> as(const std::optional<Record>& record)
{
    return record ? std::optional(Model{*record}) : std::nullopt;
}

template <class From, class F>
auto each(const QList<From>& records, F convert)
{
    QList<decltype(convert(records.first()))> made;
    made.reserve(records.size());
    for (const From& record : records)
        made += convert(record);
    return made;
}

// A list that is missing is an empty one.
template <class From, class F>
auto each(const std::optional<QList<From>>& records, F convert)
{
    return each(records.value_or(QList<From>()), convert);
}

}  // namespace Core::Conversion
