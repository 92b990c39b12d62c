#pragma once
#include "engine/async/task.h"

#include <QByteArray>
#include <QString>

namespace Engine {

struct FileContent {
    QByteArray bytes;
    QString error;  // why it could not be read; empty on success

    bool isRead() const { return error.isEmpty(); }
};

enum class FileAccess { Default, OwnerOnly };
// Losable: the write doesn't wait for the disk, and after a power failure the file may be empty.
enum class FileCare { Lasting, Losable };

// Whole files only. A write stands beside the old file until it is complete and then takes its place, so a reader finds
// the old content or the new one, never a part. Missing folders are made. What is answered is the error, or nothing.
FileContent readFileNow(const QString& path);
QString writeFileNow(const QString& path, const QByteArray& bytes, FileAccess access = FileAccess::Default,
                     FileCare care = FileCare::Lasting);

// Off: every write fails, as on a full or read-only disk. For tests and scripts.
void setDiskWritable(bool writable);

// The same on another thread.
Task<FileContent> readFile(QString path);
Task<QString> writeFile(QString path, QByteArray bytes);

// A free name beside the file under which it can be written until it is complete.
QString unfinishedName(const QString& path);
// Deletes what writes left behind that were cut off by the end of the program. Folders does it for the program's own.
void removeUnfinishedFiles(const QString& folder);

// Whether a name from outside may become a file or folder name: not empty, no separator, no "..", nothing hidden.
bool isFileName(const QString& name);

}  // namespace Engine
