/*
 * Describes a price with and without its discounts, and the list of those discounts. Both structs
 * name their wire keys in a static Fields template, which hands the members by reference to a
 * visitor; auto& also accepts a const model, so one list can serve reading and writing.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server::Discount {

struct Discount {
    double Value = 0;
    QString Name;
    static void Fields(auto& model, auto& field)
    {
        field("value", model.Value);
        field("name", model.Name);
    }
};

struct Price {
    double Net = 0;   // with the discounts
    double List = 0;  // without them
    QString Currency;
    std::optional<QList<Discount>> Discounts;
    static void Fields(auto& model, auto& field)
    {
        field("net", model.Net);
        field("list", model.List);
        field("currency", model.Currency);
        field("discounts", model.Discounts);
    }
};

}  // namespace Server::Discount
