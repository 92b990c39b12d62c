#pragma once
#include "engine/config/config_file.h"
#include "engine/text/ordered_map.h"

#include <QList>

namespace Platform {

// Where the stores keep this application. {0} of a link stands for the application's id there.
class AppStoreConfig : public Engine::ConfigFile {
public:
    struct AndroidAppDistributionConfig {
        QString StoreId;  // package name of the store's application
        QString StoreLink;
        static void Fields(auto& model, auto& field)
        {
            field("StoreId", model.StoreId);
            field("StoreLink", model.StoreLink);
        }
    };

    QString AppStoreName() const { return appStoreName; }
    QString AndroidStoreLink() const;
    QString IOSStoreLink() const;
    // By the store's package name; the links still hold {0}. Throws when a store stands twice.
    Engine::OrderedMap<QString> AndroidAppDistributorLinks() const;
    // The page from which this device got the application; nothing on a desktop.
    QString LinkForThisDevice() const;
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("appStoreName", model.appStoreName);
        field("androidStoreLink", model.androidStoreLink);
        field("androidAppDistributors", model.androidAppDistributors);
        field("iOSStoreLink", model.iOSStoreLink);
        field("appStoreApplicationID", model.appStoreApplicationID);
    }

private:
    QString appStoreName = QStringLiteral("Tarvenor GO");
    QString androidStoreLink = QStringLiteral("market://details?id={0}");
    QList<AndroidAppDistributionConfig> androidAppDistributors;
    QString iOSStoreLink;
    QString appStoreApplicationID;
};

}  // namespace Platform
