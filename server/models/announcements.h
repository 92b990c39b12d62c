/*
 * Holds one announcement as texts with optional tags and lists them under keys for a visitor;
 * unset tags stay distinct from an empty list.
 */
#pragma once
#include <QString>
#include <QStringList>

#include <optional>

namespace Server {

struct Announcement {
    QString ID;
    QString Title;
    QString Content;
    std::optional<QStringList> Tags;
    QString Published;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("title", model.Title);
        field("content", model.Content);
        field("tags", model.Tags);
        field("published", model.Published);
    }
};

}  // namespace Server
