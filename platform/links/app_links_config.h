#pragma once
#include "engine/config/config_file.h"
#include "platform/blank_fields.h"

namespace Platform {

// The deployment's addresses of invite links.
class AppLinksConfig : public Engine::ConfigFile {
public:
    QString DOMAIN_URI_PREFIX;  // where short links live
    QString BROWSER_OFL_PARAM;  // the website, without a path: where browsers end that have no game

    void Check() const override
    {
        for (const QString& field : BlankFields::Of(*this))
            report(QStringLiteral("empty string defined for ") + field);
    }
    static void Fields(auto& model, auto& field)
    {
        field("DOMAIN_URI_PREFIX", model.DOMAIN_URI_PREFIX);
        field("BROWSER_OFL_PARAM", model.BROWSER_OFL_PARAM);
    }
};

}  // namespace Platform
