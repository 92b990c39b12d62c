/*
 * Keeps typed values in a map and stores them as one JSON file. Each read or change first calls
 * follow(), which loads the file at the first use and switches to another when the folder has
 * changed. A change raises a counter and plans a write half a second ahead, which runs on another
 * thread with a copy of the values; flush() writes directly instead. Both pass through one Writer,
 * which compares the counters and drops a state that is not newer than the last one written.
 */
#include "engine/device/preferences.h"

#include "engine/async/background.h"
#include "engine/async/main_loop.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/json/json.h"
#include "engine/json/json_value.h"

#include <QCoreApplication>
#include <QFileInfo>
#include <QMutex>

#include <map>

namespace Engine {
namespace {

const QString TEXT = QStringLiteral("text");
const QString INTEGER = QStringLiteral("integer");
const QString REAL = QStringLiteral("real");

struct Value {
    QString type;
    // The value as text, whatever its type: the integer 42 is "42".
    QString written;
};

// Keeps an older state, written late by another thread, from replacing a newer one. What failed is written again.
struct Writer {
    QMutex mutex;
    // Number of the last state that reached the disk. It begins at 0 like the counter of changes,
    // so without a change nothing is written.
    quint64 newest = 0;

    QString write(const QString& path, const QByteArray& bytes, quint64 state)
    {
        // Held during the whole write, so two threads never write the file at the same time.
        const QMutexLocker lock(&mutex);
        // Once state 5 is on disk, a late write of state 4 or a second one of state 5 does
        // nothing, and that is no error.
        if (state <= newest)
            return {};
        const QString error = writeFileNow(path, bytes);
        if (error.isEmpty())
            newest = state;
        return error;
    }
};

void report(const QString& error)
{
    if (!error.isEmpty())
        qCritical("Cannot save the preferences: %s", qUtf8Printable(error));
}

}  // namespace

struct Preferences::Private {
    QString path;
    std::map<QString, Value> values;
    std::shared_ptr<Writer> writer = std::make_shared<Writer>();
    quint64 state = 0;  // counts changes
    MainLoop::Ticket ticket;

    // A run can be given other folders at any time.
    void follow()
    {
        const QString wanted = Folders::persistentData() + QStringLiteral("/preferences.json");
        if (wanted == path)
            return;
        // The last changes still belong to the old file, so they are written before path and
        // values are replaced. At the first use the counter is 0 and the writer does nothing.
        flush();
        path = wanted;
        values.clear();
        load();
    }

    void load()
    {
        // No file is the normal case of a first run: the values stay empty and nothing is logged.
        if (!QFileInfo::exists(path))
            return;
        const FileContent content = readFileNow(path);
        const JsonResult<JsonValue> stored = readJson<JsonValue>(content.bytes);
        if (!content.isRead() || stored.error) {
            const QString why = content.isRead() ? stored.error->toString() : content.error;
            qCritical("Cannot read the preferences, so they begin anew: %s", qUtf8Printable(why));
            QFile::rename(path, path + QStringLiteral(".damaged"));
            return;
        }
        if (!stored.value)
            return;
        // Each key holds a record whose member is named after the type, as in {"volume":
        // {"integer": "5"}}. If there are several members, the last one read stays.
        for (const auto& [key, value] : stored.value->members()) {
            for (const auto& [type, written] : value.members())
                values[key] = {type, written.toText()};
        }
    }

    QByteArray toJson() const
    {
        JsonValue all = JsonValue::record();
        for (const auto& [key, value] : values) {
            JsonValue typed = JsonValue::record();
            typed.set(value.type, JsonValue(value.written));
            all.set(key, typed);
        }
        return writeJson(all);
    }

    // A folder that was taken away meanwhile is not made again.
    bool hasFolder() const { return QFileInfo::exists(QFileInfo(path).path()); }

    // Waits for a write that another thread has begun.
    void flush()
    {
        // The write below covers the planned one. If the current state is already on disk, the
        // writer skips it.
        ticket.cancel();
        if (hasFolder())
            report(writer->write(path, toJson(), state));
    }

    void changed()
    {
        // Raised even when a write is already planned, so that this write carries the number of
        // the latest change.
        ++state;
        // A planned write is not put off by further changes: those at 0, 0.2 and 0.4 seconds all
        // go to disk with the write due at 0.5.
        if (ticket.isPending())
            return;
        ticket = MainLoop::instance().after(0.5, [this] {
            if (hasFolder())
                writeBeside();
        });
    }

    Task<> writeBeside()
    {
        // Path, values and number are copied before the other thread starts, so the map can change
        // during the write. The writer is shared, because it must compare this state with those of
        // flush().
        const QString error = co_await background([writer = writer, path = path, bytes = toJson(), state = state] {
            return writer->write(path, bytes, state);
        });
        report(error);
    }

    // The result points into the map, so it must be used before anything is removed or loaded
    // again.
    const Value* find(const QString& key, const QString& type)
    {
        follow();
        const auto found = values.find(key);
        return found != values.end() && found->second.type == type ? &found->second : nullptr;
    }

    void set(const QString& key, const QString& type, const QString& written)
    {
        follow();
        // A new key begins with an empty type, which equals none of the three, so even an empty
        // text counts as a change. Setting the same value again plans no write.
        Value& value = values[key];
        if (value.type == type && value.written == written)
            return;
        value = {type, written};
        changed();
    }
};

Preferences::Preferences() : d(new Private)
{
    // Qt runs this when the application object is destroyed, which saves changes whose half second
    // is not over.
    qAddPostRoutine([] { instance().flush(); });
}

Preferences& Preferences::instance()
{
    static Preferences* const preferences = new Preferences;
    return *preferences;
}

QString Preferences::text(const QString& key, const QString& otherwise) const
{
    const Value* value = d->find(key, TEXT);
    return value ? value->written : otherwise;
}

qint32 Preferences::integer(const QString& key, qint32 otherwise) const
{
    const Value* value = d->find(key, INTEGER);
    return value ? value->written.toInt() : otherwise;
}

float Preferences::real(const QString& key, float otherwise) const
{
    const Value* value = d->find(key, REAL);
    return value ? value->written.toFloat() : otherwise;
}

void Preferences::setText(const QString& key, const QString& value) { d->set(key, TEXT, value); }
void Preferences::setInteger(const QString& key, qint32 value) { d->set(key, INTEGER, QString::number(value)); }
void Preferences::setReal(const QString& key, float value)
{
    d->set(key, REAL, QString::number(double(value), 'g', 9));  // nine digits read back as the same float
}

bool Preferences::has(const QString& key) const
{
    d->follow();
    return d->values.contains(key);
}

void Preferences::remove(const QString& key)
{
    d->follow();
    if (d->values.erase(key) > 0)
        d->changed();
}

void Preferences::removeAll()
{
    d->follow();
    d->values.clear();
    // Counts as a change even if there was nothing to remove, unlike remove().
    d->changed();
}

void Preferences::flush() { d->flush(); }

}  // namespace Engine
