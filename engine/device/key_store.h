#pragma once
#include "engine/async/task.h"

#include <QString>

#include <optional>

namespace Engine {

// Secrets of the player, such as tokens. Answers at once: open() has read them before.
//
// They lie in the system's key store. Where there is none (a warning says so), and in runs with folders of their own,
// they lie in a file that only its owner can read. They are never logged. Main thread only.
class KeyStore {
public:
    static KeyStore& instance();

    // Awaited at start-up, before anything asks for a key. Without it the store opens with the file.
    Task<> open();
    // The keys lie in the system's store, which did not give them out. Going on would overwrite them.
    bool isUnreadable() const;

    std::optional<QString> read(const QString& key) const;
    void write(const QString& key, const QString& value);
    void remove(const QString& key);
    // False while the system's store has not confirmed the last change.
    bool isSaved() const;

private:
    KeyStore();
    struct Private;
    Private* d;
};

}  // namespace Engine
