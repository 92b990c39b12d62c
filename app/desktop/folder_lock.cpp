/*
 * Opens running.lock in the folder and asks for an exclusive flock on it without waiting; the lock
 * lives with the descriptor, which therefore stays open until the destructor.
 */
#include "app/desktop/folder_lock.h"

#include <QFile>

#include <cerrno>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace App {

FolderLock::FolderLock(const QString& folder)
{
    const QByteArray name = QFile::encodeName(folder + "/running.lock");
    m_file = ::open(name.constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (m_file >= 0 && ::flock(m_file, LOCK_EX | LOCK_NB) == 0)
        return;
    // errno comes from whichever call failed, so it must be read before anything else can change
    // it.
    m_isTaken = errno == EWOULDBLOCK;
    if (!m_isTaken)
        m_error = qt_error_string(errno);
}

FolderLock::~FolderLock()
{
    if (m_file >= 0)
        ::close(m_file);
}

}  // namespace App
