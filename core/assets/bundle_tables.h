#pragma once
#include "core/assets/asset_types.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/text/ordered_map.h"
#include "server/response/service_response.h"

namespace Core {

// Bundle names and the versions of them that a place offers.
using VersionTable = Engine::OrderedMap<BundleVersion>;
using ManifestResult = Server::HttpResponseWithContent<Engine::OrderedMap<QString>>;
using VersionResult = Server::HttpResponseWithContent<VersionTable>;

// Reads the tables that say which versions of the bundles there are: on the service, beside the program, and of the
// last download. Entries whose name or hash must not become a path are left out, with an error in the log.
class BundleTables {
public:
    static constexpr const char* BUNDLES_SUBDIRECTORY = "Bundles";
    static constexpr const char* MANIFEST_JSON_FILE = "mainfest.json";  // sic
    static constexpr const char* VERSION_JSON_FILE = "version.json";

    // The folder on the service by the program's version.
    static Engine::Task<ManifestResult> GetManifestOnline(QString url, Engine::CancellationToken ct);
    static Engine::Task<VersionResult> GetVersionsOnline(QString url, QString folder, Engine::CancellationToken ct);
    // None when the file is missing or damaged.
    static std::optional<VersionTable> GetVersionsOfflineStreamed();
    static std::optional<VersionTable> GetVersionsOfflineCached();

    static QString ShippedFolder();
    static QString CacheFolder();
    // Where the bundles of a folder of the service lie.
    static QString Address(const QString& url, const QString& folder);
};

}  // namespace Core
