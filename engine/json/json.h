#pragma once
#include "engine/json/json_reader.h"
#include "engine/json/json_writer.h"

// JSON from and to the program's own types. A model names its members once, for both ways, and needs no header for it:
//
//     struct Venue {
//         QString Id;
//         std::optional<qint64> Price;
//         Kind VenueKind = Kind::Shop;
//         static void Fields(auto& model, auto& field)
//         {
//             field("id", model.Id);
//             field("price", model.Price);
//             field.text("kind", model.VenueKind);  // by name; without .text by number
//         }
//     };
//
// Members may be texts, booleans, numbers, BigInteger, DateTime, enumerations, other models, std::optional or
// std::shared_ptr of them, lists, maps by QString (OrderedMap keeps the order), JsonValue and RawJson, and values that
// turn themselves into a text and back (see JsonText). A model derived from another calls the other's Fields first.
//
// A family of records, held by std::shared_ptr of their base, is told apart by a member; an unlisted one reads
// as null:
//
//     static void Kinds(auto& kind)
//     {
//         kind.by("type");
//         kind.template record<CoinReward>("coins");
//     }
//
// Reading: names match exactly or else ignoring case, unknown members are skipped, missing ones keep their defaults,
// null leaves texts null, lists and models empty, and is an error for numbers, booleans and dates.
namespace Engine {

template <class T>
struct JsonResult {
    std::optional<T> value;  // none also for an empty text or null, which are no errors
    std::optional<JsonError> error;
};

template <class T>
JsonResult<T> readJson(QByteArrayView text)
{
    JsonTree tree(text);
    JsonResult<T> result;
    if (JsonNode* root = tree.root(); root && !root->isNull()) {
        JsonReader(tree).read(*root, result.value.emplace());
        if (tree.error())
            result.value.reset();
    }
    result.error = tree.error();
    return result;
}

// Members that the text names replace those of the value; the others stay.
template <class T>
std::optional<JsonError> fillFromJson(QByteArrayView text, T& value)
{
    JsonTree tree(text);
    if (JsonNode* root = tree.root(); root && !root->isNull())
        JsonReader(tree).read(*root, value);
    return tree.error();
}

template <class T>
QByteArray writeJson(const T& value, JsonStyle style = JsonStyle::Compact)
{
    JsonWriter writer(style);
    writer.write(value);
    return writer.take();
}

}  // namespace Engine
