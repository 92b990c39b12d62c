// Asset bundles: the files of one folder, read anew at each request so that a new version can be put there while the
// game runs.
#include "sandbox/services/services.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>

namespace Sandbox {
namespace {

constexpr const char* FOLDER = "current";  // the one that the manifest names
constexpr const char* TABLE = "version.json";

Answer versions(const QString& folder)
{
    Json table = Json::record();
    const auto files = folder.isEmpty() ? QFileInfoList() : QDir(folder).entryInfoList(QDir::Files, QDir::Name);
    for (const QFileInfo& info : files) {
        QFile file(info.filePath());
        if (info.fileName() == TABLE || !file.open(QIODevice::ReadOnly))
            continue;
        QCryptographicHash hash(QCryptographicHash::Md5);
        hash.addData(&file);
        const qint64 changed = info.lastModified().toMSecsSinceEpoch();
        table.set(info.fileName(), record({{"Hash", QString::fromLatin1(hash.result().toHex())},
                                           {"CreatedAt", DateTime::fromUnixMilliseconds(changed)},
                                           {"MinVersion", "0.0.0"},
                                           {"MaxVersion", "999.0.0"}}));
    }
    return table;
}

}  // namespace

void addBundles(Backend& backend)
{
    ServiceRoutes routes(backend, "ASSET_BUNDLES_URL");
    routes.get("/mainfest.json", [version = backend.appVersion](const Call&) {
        Json manifest = Json::record();
        manifest.set(version, QString(FOLDER));
        return manifest;
    });
    const QString folder = backend.bundleFolder;
    routes.get("/{platform}/{folder}/version.json", [folder](const Call& call) -> Answer {
        return call.place("folder") == FOLDER ? versions(folder) : refusal(404, "NOT_FOUND", "There is no such folder");
    });
    routes.get("/{platform}/{folder}/{bundle}", [folder](const Call& call) -> Answer {
        const QString name = call.place("bundle");
        // Only names from the folder's own list, so that none leads out of it.
        if (!folder.isEmpty() && call.place("folder") == FOLDER && QDir(folder).entryList(QDir::Files).contains(name)) {
            if (QFile file(QDir(folder).filePath(name)); file.open(QIODevice::ReadOnly))
                return Answer::bytes(file.readAll(), "application/octet-stream");
        }
        return refusal(404, "NOT_FOUND", "There is no such bundle");
    });
}

}  // namespace Sandbox
