/*
 * Picks the store page for this device and checks the texts that it is built from.
 * LinkForThisDevice chooses by platform, and on Android by the application that installed this
 * one; filled() then puts the application's id into the link. On iOS the id comes from the config,
 * on Android from the running platform.
 */
#include "platform/store/app_store_config.h"

#include "engine/async/main_loop.h"
#include "engine/device/platform.h"

namespace Platform {
namespace {

// The link comes by value because replace() changes it in place. A link ending in id={0} ends in
// id=a.b for the id a.b; one without {0} comes back unchanged.
QString filled(QString link, const QString& id) { return link.replace(QLatin1String("{0}"), id); }

}  // namespace

QString AppStoreConfig::AndroidStoreLink() const
{
    return filled(androidStoreLink, Engine::Platform::instance().applicationId);
}

QString AppStoreConfig::IOSStoreLink() const { return filled(iOSStoreLink, appStoreApplicationID); }

Engine::OrderedMap<QString> AppStoreConfig::AndroidAppDistributorLinks() const
{
    Engine::OrderedMap<QString> links;
    for (const AndroidAppDistributionConfig& store : androidAppDistributors) {
        // Without this, the assignment below would let a later link silently replace the earlier
        // one.
        if (links.contains(store.StoreId))
            throw Engine::Error(QStringLiteral("Two links for the store ") + store.StoreId);
        links[store.StoreId] = store.StoreLink;
    }
    return links;
}

QString AppStoreConfig::LinkForThisDevice() const
{
    const Engine::Platform& device = Engine::Platform::instance();
    if (device.isIos())
        return IOSStoreLink();
    if (!device.isAndroid())
        return {};
    const Engine::OrderedMap<QString> others = AndroidAppDistributorLinks();
    // The keys are the StoreId values; an installer that is not among them gets the general
    // Android link.
    const QString* const other = others.find(device.installer);
    return other ? filled(*other, device.applicationId) : AndroidStoreLink();
}

void AppStoreConfig::Check() const
{
    const std::pair<const char*, QString> texts[] = {{"appStoreName", appStoreName},
                                                     {"androidStoreLink", androidStoreLink},
                                                     {"iOSStoreLink", iOSStoreLink},
                                                     {"appStoreApplicationID", appStoreApplicationID}};
    for (const auto& [field, value] : texts) {
        // A text of spaces alone counts as empty, too.
        if (value.trimmed().isEmpty())
            report(QStringLiteral("empty string defined for ") + QLatin1String(field));
    }
    for (int i = 0; i < androidAppDistributors.size(); ++i) {
        const AndroidAppDistributionConfig& store = androidAppDistributors[i];
        const auto missing = [&](const char* field) {
            // The index counts from 0, so the second store is reported at index 1.
            report(QStringLiteral("empty string defined for %1 in androidAppDistributors at index %2")
                       .arg(QLatin1String(field))
                       .arg(i));
        };
        if (store.StoreId.trimmed().isEmpty())
            missing("StoreId");
        if (store.StoreLink.trimmed().isEmpty())
            missing("StoreLink");
    }
}

}  // namespace Platform
