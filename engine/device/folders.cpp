/*
 * Decides once per run where data and cache lie, and finds shipped files and built-in resources.
 * useSystem() and use() set both folders through Places::set(), which also makes and tidies them.
 * If neither came before the first question for a folder, places() makes a temporary one. So they
 * belong at start-up: paths handed out earlier don't move along.
 */
#include "engine/device/folders.h"

#include "engine/device/files.h"

#include <QCoreApplication>
#include <QDir>
#include <QStandardPaths>
#include <QTemporaryDir>

#include <memory>

namespace Engine {
namespace {

struct Places {
    std::unique_ptr<QTemporaryDir> own;
    QString persistentData;
    QString temporaryCache;
    QString shipped;
    bool system = false;

    void set(const QString& data, const QString& cache)
    {
        // Cleaning also takes off a trailing slash, so callers can append "/name".
        persistentData = QDir::cleanPath(data);
        temporaryCache = QDir::cleanPath(cache);
        for (const QString& folder : {persistentData, temporaryCache}) {
            if (!QDir().mkpath(folder))
                qCritical("Cannot make the folder %s", qUtf8Printable(folder));
            removeUnfinishedFiles(folder);
        }
        // Whatever lies there tells of the player: the log, the preferences, the saved lists.
        QFile::setPermissions(persistentData, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    }
};

// The bare record, for setters and for questions such as isSystem() that must not create a
// temporary folder; places() is for those that need the paths.
Places& chosen()
{
    static Places places;
    return places;
}

const Places& places()
{
    Places& here = chosen();
    if (here.persistentData.isEmpty()) {
        here.own = std::make_unique<QTemporaryDir>();
        here.set(here.own->filePath(QStringLiteral("data")), here.own->filePath(QStringLiteral("cache")));
    }
    return here;
}

}  // namespace

void Folders::useSystem()
{
    Places& here = chosen();
    // Qt builds these paths from the organization and application names, which must be set before.
    here.set(QStandardPaths::writableLocation(QStandardPaths::AppLocalDataLocation),
             QStandardPaths::writableLocation(QStandardPaths::CacheLocation));
    here.system = true;
}

void Folders::use(const QString& folder)
{
    Places& here = chosen();
    // Made absolute now, so a later change of the working directory doesn't move the folders.
    const QDir absolute(QDir(folder).absolutePath());
    here.set(absolute.filePath(QStringLiteral("data")), absolute.filePath(QStringLiteral("cache")));
    here.system = false;
}

bool Folders::isSystem() { return chosen().system; }
QString Folders::persistentData() { return places().persistentData; }
QString Folders::temporaryCache() { return places().temporaryCache; }

QString Folders::shipped()
{
#ifdef Q_OS_ANDROID
    const QString beside = QStringLiteral("assets:");
#else
    const QString beside = QCoreApplication::applicationDirPath() + QStringLiteral("/shipped");
#endif
    // Setting an empty folder brings back the place beside the program.
    const QString& shipped = chosen().shipped;
    return shipped.isEmpty() ? beside : shipped;
}

void Folders::setShipped(const QString& folder) { chosen().shipped = QDir::cleanPath(folder); }

std::optional<QByteArray> Folders::resource(const QString& path, const QStringList& extensions)
{
    const auto read = [](const QString& name) -> std::optional<QByteArray> {
        QFile file(QStringLiteral(":/") + name);
        // A folder among the resources exists as well, but has no content to give.
        if (!QFileInfo(file).isFile() || !file.open(QIODevice::ReadOnly))
            return {};
        return file.readAll();
    };
    // For "levels/one" with {"json", "txt"} this tries :/levels/one, then one.json, then one.txt.
    // An empty resource counts as found.
    if (auto bytes = read(path))
        return bytes;
    for (const QString& extension : extensions) {
        if (auto bytes = read(path + u'.' + extension))
            return bytes;
    }
    return {};
}

}  // namespace Engine
