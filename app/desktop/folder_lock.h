#pragma once
#include <QString>

namespace App {

// Keeps a second game off a data folder. The system gives the lock up when its holder is gone, however that ended, so
// nothing is ever left over.
class FolderLock {
public:
    explicit FolderLock(const QString& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    // A living process has it.
    bool IsTaken() const { return m_isTaken; }
    // Why nobody can lock this folder, as on a full or read-only disk; else empty. The game does without.
    const QString& Error() const { return m_error; }

private:
    int m_file = -1;
    bool m_isTaken = false;
    QString m_error;
};

}  // namespace App
