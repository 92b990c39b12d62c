#pragma once
#include <QByteArray>
#include <QString>
#include <QStringList>

#include <optional>

namespace Engine {

// Where the program keeps its files. Paths have no trailing slash; both data folders exist, and hold nothing that an
// earlier run left unfinished.
//
// A run that says nothing gets empty folders of its own, which vanish at its end: no test touches a player's data.
class Folders {
public:
    // The player's own folders, for normal play.
    static void useSystem();
    // A folder for this run: settings, caches and keys lie below it.
    static void use(const QString& folder);
    static bool isSystem();

    static QString persistentData();
    static QString temporaryCache();

    // Files that were shipped beside the program. On Android they lie inside the package.
    static QString shipped();
    static void setShipped(const QString& folder);

    // A resource built into the program, below ":/": its name may lack the extension, which then is the first of the
    // given ones that exists. None when there is no such resource.
    static std::optional<QByteArray> resource(const QString& path, const QStringList& extensions = {});
};

}  // namespace Engine
