/*
 * Reads the index.json of a bundle's folder into a BundleIndex. A folder without that file gets
 * the defaults, while a file that cannot be read or parsed throws an error that begins with its
 * path.
 */
#include "tools/pack_bundles/bundle_index.h"

#include "engine/async/main_loop.h"
#include "engine/device/files.h"
#include "engine/json/json.h"

#include <QFileInfo>

BundleIndex BundleIndex::ofFolder(const QString& folder)
{
    const QString path = folder + QStringLiteral("/index.json");
    if (!QFileInfo::exists(path))
        return {};
    const Engine::FileContent file = Engine::readFileNow(path);
    if (!file.isRead())
        throw Engine::Error(path + QStringLiteral(": ") + file.error);
    const auto index = Engine::readJson<BundleIndex>(file.bytes);
    if (index.error)
        throw Engine::Error(path + QStringLiteral(": ") + index.error->toString());
    return index.value.value_or(BundleIndex());
}
