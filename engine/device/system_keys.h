#pragma once
#include "engine/async/task.h"

#include <QByteArray>
#include <QString>

#include <optional>

namespace Engine {

// The system's store of secrets: named entries, which it cannot list.
class SystemKeys {
public:
    virtual ~SystemKeys() = default;
    // Empty without such an entry, nothing when the store cannot be read.
    virtual Task<std::optional<QByteArray>> read(QString entry) = 0;
    // No bytes remove the entry. That it reports success proves little: Android keeps only the first 245 bytes.
    virtual Task<bool> write(QString entry, QByteArray bytes) = 0;

    static std::unique_ptr<SystemKeys> ofDevice();
    // For runs that nobody looks at. `sdk keystore fail` locks it until the next start.
    static std::unique_ptr<SystemKeys> standIn();
};

}  // namespace Engine
