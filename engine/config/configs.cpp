/*
 * Finds the text of a configuration asset by its name and keeps the records that are laid over it.
 * The loading template in the header calls read, fills the asset from the file and then applies
 * the record from members. Folders and records are shared by all registries and affect only assets
 * that are loaded afterwards, since a loaded one is kept.
 */
#include "engine/config/configs.h"

#include <QFile>
#include <QHash>
#include <QStringList>

namespace Engine {

namespace {

QStringList& folders()
{
    static QStringList list;
    return list;
}

QHash<QString, QByteArray>& knownMembers()
{
    static QHash<QString, QByteArray> records;
    return records;
}

std::optional<QByteArray> readFile(const QString& path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return std::nullopt;
    return file.readAll();
}

}  // namespace

Configs::Configs(const QString& pathInResourcesToConfigsDir, bool isStagingEnv)
    : PathInResourcesToConfigsDir(pathInResourcesToConfigsDir), IsStagingEnv(isStagingEnv)
{
}

Configs& Configs::Default()
{
    static Configs registry(QStringLiteral("Config"), false);
    return registry;
}

// Put in front, so the folder added last is searched first.
void Configs::addFolder(const QString& folder) { folders().prepend(folder); }
void Configs::clearFolders() { folders().clear(); }

void Configs::setMembers(const QString& name, const QByteArray& record) { knownMembers()[name] = record; }
QByteArray Configs::members(const QString& name) { return knownMembers().value(name); }

std::optional<QByteArray> Configs::read(const QString& name) const
{
    // The built-in resources come last. Place outranks staging: a plain file in an added folder
    // wins over a staging copy in the resources.
    const QStringList places = folders() + QStringList(QStringLiteral(":/") + PathInResourcesToConfigsDir);
    for (const QString& place : places) {
        std::optional<QByteArray> text;
        if (IsStagingEnv)
            text = readFile(place + u'/' + QLatin1String(ConfigOverrideFolder) + u'/' + name + QStringLiteral(".json"));
        if (!text)
            text = readFile(place + u'/' + name + QStringLiteral(".json"));
        // An empty file also ends the search, because only a file that cannot be opened gives no
        // text.
        if (text)
            return text;
    }
    qCritical("Could not find config %s/%s", qPrintable(PathInResourcesToConfigsDir), qPrintable(name));
    return std::nullopt;
}

void Configs::reportUnreadable(const QString& name, const QString& reason)
{
    qCritical("Config/%s: %s", qPrintable(name), qPrintable(reason));
}

}  // namespace Engine
