#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"

#include <QString>

#include <optional>

namespace Engine {

class SystemKeys;

// Secrets of the player, such as tokens. Answers at once: open() has read them before.
//
// Each change is written at once into a file that only its owner can read, and moved from there into the system's key
// store. Where that keeps none (a warning says so), and in runs with folders of their own, they stay in the file. They
// are never logged. Main thread only.
//
// Nothing is written over keys that were not read. While the system's store is locked, what is written lies apart from
// them, in the file. Once both can be read, both stay where they are until it is said which of them count.
class KeyStore {
public:
    static KeyStore& instance();

    // Awaited at start-up, before anything asks for a key. Without it the store opens with the file.
    Task<> open();
    Task<> open(std::unique_ptr<SystemKeys> system);
    // Their file is there, but can't be read. Going on would take the player's account away.
    bool isUnreadable() const;
    // The system's store has held keys and does not give them now. Opened again, it may.
    bool isLocked() const;

    std::optional<QString> read(const QString& key) const;
    void write(const QString& key, const QString& value);
    void remove(const QString& key);

    // Those that the system's store held while it was locked, beside the ones written since.
    bool hasEarlier() const;
    std::optional<QString> readEarlier(const QString& key) const;
    // Either way the others are gone.
    void returnToEarlier();
    void forgetEarlier();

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
