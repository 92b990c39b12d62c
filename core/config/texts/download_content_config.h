#pragma once
#include "engine/config/config_file.h"

#include <QList>

namespace Core {

// Content that is loaded later into a folder of the program's data.
class DownloadContentConfig : public Engine::ConfigFile {
public:
    struct Content {
        QString contentName;
        bool isOptional = false;
        static void Fields(auto& model, auto& field)
        {
            field("contentName", model.contentName);
            field("isOptional", model.isOptional);
        }
    };
    QString path;  // the folder, below that of persistent data

    virtual const QList<Content>& GetContent() const = 0;

protected:
    // `kind` is "locale" or "font".
    void checkContent(const QString& kind) const;
};

class LocalesConfig : public DownloadContentConfig {
public:
    QList<Content> locales;

    const QList<Content>& GetContent() const override { return locales; }
    void Check() const override { checkContent(QStringLiteral("locale")); }

    static void Fields(auto& model, auto& field)
    {
        field("path", model.path);
        field("locales", model.locales);
    }
};

// Fonts that the texts fall back to.
class FontsConfig : public DownloadContentConfig {
public:
    QList<Content> fonts;

    const QList<Content>& GetContent() const override { return fonts; }
    void Check() const override { checkContent(QStringLiteral("font")); }

    static void Fields(auto& model, auto& field)
    {
        field("path", model.path);
        field("fonts", model.fonts);
    }
};

}  // namespace Core
