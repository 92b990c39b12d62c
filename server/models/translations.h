#pragma once
#include <QString>

namespace Server::Translations {

struct Language {
    QString Name;
    QString Code;
    QString LocaleCode;
    static void Fields(auto& model, auto& field)
    {
        field("Name", model.Name);
        field("Code", model.Code);
        field("LocaleCode", model.LocaleCode);
    }
};

// A translation file: one JSON record of texts by key.
struct Translation {
    QString Content;
    QString Etag;
};

}  // namespace Server::Translations
