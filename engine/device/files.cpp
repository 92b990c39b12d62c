/*
 * Reads and writes whole files, at once or on another thread through background(). A write fills a
 * file with a unique name in the same folder and renames it over the old one as its last step, so
 * a failure before that leaves the old content. The suffix of those names is how
 * removeUnfinishedFiles() recognizes what was left.
 */
#include "engine/device/files.h"

#include "engine/async/background.h"

#include <QDir>
#include <QDirIterator>
#include <QFile>

#include <atomic>
#include <filesystem>
#ifdef Q_OS_UNIX
#include <unistd.h>
#endif

namespace Engine {
namespace {

const QString UNFINISHED = QStringLiteral(".unfinished");

// Atomic, because writes on other threads read it.
std::atomic<bool> isDiskWritable{true};

}  // namespace

QString unfinishedName(const QString& path)
{
    // Counted, so that two writes of one file at once do not share it.
    static std::atomic<int> last{0};
    // The first write of a.json in a run goes to a.json.1.unfinished.
    return path + u'.' + QString::number(++last) + UNFINISHED;
}

FileContent readFileNow(const QString& path)
{
    QFile file(path);
    FileContent content;
    if (file.open(QIODevice::ReadOnly))
        content.bytes = file.readAll();
    // Covers a failed open and a failed read; bytes read before the error are dropped, so a part
    // is not taken for the whole. An empty file is no error.
    if (file.error() != QFile::NoError) {
        content.bytes.clear();
        content.error = file.errorString();
    }
    return content;
}

QString writeFileNow(const QString& path, const QByteArray& bytes, FileAccess access, FileCare care)
{
    if (!isDiskWritable)
        return QStringLiteral("The disk takes nothing");
    if (!QDir().mkpath(QFileInfo(path).path()))
        return QStringLiteral("Cannot make the folder of ") + path;
    QFile file(unfinishedName(path));
    const auto mode = QIODevice::WriteOnly | QIODevice::Truncate;
    // The permissions are given at creation, so there is no moment in which others could open the
    // file.
    const bool open =
        access == FileAccess::OwnerOnly ? file.open(mode, QFile::ReadOwner | QFile::WriteOwner) : file.open(mode);
    // Flushed first, since fsync only reaches what has left Qt's own buffer.
    bool written = open && file.write(bytes) == bytes.size() && file.flush();
#ifdef Q_OS_UNIX
    // Or a lost power supply could leave the new name with no content.
    written = written && (care == FileCare::Losable || ::fsync(file.handle()) == 0);
#endif
    // Taken before close(), which clears the error text.
    QString error = written ? QString() : file.errorString();
    file.close();
    if (written) {
        std::error_code code;
        // Replaces an existing file, which QFile::rename refuses to do.
        std::filesystem::rename(file.fileName().toStdString(), path.toStdString(), code);
        if (code)
            error = QString::fromStdString(code.message());
    }
    if (!error.isEmpty() && open)
        file.remove();
    return error;
}

void setDiskWritable(bool writable) { isDiskWritable = writable; }

Task<FileContent> readFile(QString path)
{
    return background([path] { return readFileNow(path); });
}

Task<QString> writeFile(QString path, QByteArray bytes)
{
    return background([path, bytes] { return writeFileNow(path, bytes); });
}

void removeUnfinishedFiles(const QString& folder)
{
    // Must not run while something is being written below the folder, as that file would match,
    // too. Hidden ones are included because the unfinished name of a dot file begins with a dot.
    QDirIterator files(folder, {u'*' + UNFINISHED}, QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
    while (files.hasNext())
        QFile::remove(files.next());
}

bool isFileName(const QString& name)
{
    const auto isBad = [](QChar c) { return c == u'/' || c == u'\\' || c == u':' || c.unicode() < 0x20; };
    return !name.isEmpty() && !name.startsWith(u'.') && !name.contains(QLatin1String(".."))
           && std::none_of(name.begin(), name.end(), isBad);
}

}  // namespace Engine
