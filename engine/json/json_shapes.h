#pragma once
#include <QString>

#ifndef Q_MOC_RUN
#include <concepts>
#endif
#include <memory>
#include <optional>
#include <type_traits>

// How the C++ types of models map to JSON.
namespace Engine {

namespace JsonDetail {
struct AnyField {
    void operator()(const char*, auto&&) {}
    void text(const char*, auto&&) {}
};
struct AnyKind {};
template <class T>
inline constexpr bool isOptional = false;
template <class T>
inline constexpr bool isOptional<std::optional<T>> = true;
template <class T>
inline constexpr bool isShared = false;
template <class T>
inline constexpr bool isShared<std::shared_ptr<T>> = true;
}  // namespace JsonDetail

// A model: `static void Fields(auto& model, auto& field)` names its members in their order.
template <class T>
concept JsonModel = requires(T& model, JsonDetail::AnyField& field) { T::Fields(model, field); };

// A base whose derived models are chosen by a member: `static void Kinds(auto& kind)`.
template <class T>
concept JsonFamily = requires(JsonDetail::AnyKind& kind) { T::Kinds(kind); };

// A value that stands as one text: `static T fromText(const QString&)` and `QString toText() const`.
template <class T>
concept JsonText = requires(const T& value, const QString& text) {
    {
        T::fromText(text)
    } -> std::convertible_to<T>;
    {
        value.toText()
    } -> std::convertible_to<QString>;
};

template <class T>
concept JsonMap = std::is_same_v<typename T::key_type, QString> && requires { typename T::mapped_type; };

template <class T>
concept JsonList = !JsonMap<T> && !std::is_same_v<T, QString> && requires(T& list, typename T::value_type value) {
    list.push_back(value);
    list.clear();
};

}  // namespace Engine
