#pragma once
#include "engine/json/json.h"
#include "engine/json/json_value.h"

#include <concepts>
#include <initializer_list>

// Short ways to write an answer down: record({{"isBusy", true}, {"until", state.now}}).
namespace Sandbox {

using Json = Engine::JsonValue;

inline Json toJson(const char* text) { return Json(QString::fromUtf8(text)); }

// Whatever the JSON binding can write.
template <class T>
Json toJson(const T& value)
{
    if constexpr (std::constructible_from<Json, const T&>)
        return Json(value);
    else
        return Engine::readJson<Json>(Engine::writeJson(value)).value.value_or(Json());
}

struct Field {
    template <class T>
    Field(const char* name, const T& value) : name(name), value(toJson(value))
    {
    }
    QString name;
    Json value;
};

inline Json record(std::initializer_list<Field> fields)
{
    Json record = Json::record();
    for (const Field& field : fields)
        record.set(field.name, field.value);
    return record;
}

// One element of the answer for each element of the list.
template <class List, class Function>
Json listOf(const List& list, Function&& element)
{
    Json result = Json::list();
    for (const auto& each : list)
        result.append(toJson(element(each)));
    return result;
}

}  // namespace Sandbox
