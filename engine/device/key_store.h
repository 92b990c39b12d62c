#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"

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

    // False while the last change lies only in memory, because it could not be written.
    const Property<bool>& isKept() const;
    // Tries again what could not be written.
    void keep();

    // While one lives, changes wait; then they are written together, or not at all.
    class Together {
    public:
        Together();
        ~Together();
        Together(const Together&) = delete;
        Together& operator=(const Together&) = delete;
    };

private:
    KeyStore();
    struct Private;
    Private* d;
};

}  // namespace Engine
