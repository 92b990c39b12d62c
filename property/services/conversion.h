#pragma once
#include "engine/text/date_time.h"

#include <QList>

#include <optional>

// What the conversions of this folder share.
namespace Services::Conversion {

template <class T>
using Maybe = const std::optional<T>&;

inline std::nullopt_t failed(const char* message)
{
    qCritical("%s", message);
    return std::nullopt;
}

// The usual complaint about a record that is missing.
inline std::nullopt_t missing(const char* serverModel, const char* gameModel = nullptr)
{
    qCritical("Failed to convert %s server model to %s game model due to object provided being null", serverModel,
              gameModel ? gameModel : serverModel);
    return std::nullopt;
}

// In UTC; the minimum stands for no date and stays.
inline Engine::DateTime instant(const Engine::DateTime& date) { return date.isMinimum() ? date : date.toUtc(); }

inline Engine::DateTime instant(const QString& text)
{
    return instant(Engine::DateTime::parse(text).value_or(Engine::DateTime()));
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

}  // namespace Services::Conversion
