#pragma once
#include "engine/config/config_file.h"

#include <QList>

#include <optional>

namespace Core {

// What a key of the remote configuration gives until the first fetch.
struct RemoteConfigValue {
    enum class ValueType : qint32 { BOOL = 0, INT = 1, FLOAT = 2, STRING = 3 };

    QString Name;
    ValueType Type = ValueType::BOOL;
    QString Value;

    bool IsValueValid() const;
    // "true" or "false" in any letter case, blanks around allowed.
    static std::optional<bool> ToBool(const QString& text);

    static void Fields(auto& model, auto& field)
    {
        field("Name", model.Name);
        field.text("Type", model.Type);
        field("Value", model.Value);
    }
};

class RemoteConfigDefaults : public Engine::ConfigFile {
public:
    QList<RemoteConfigValue> Values;
    QString PicturesAddress;  // what "{PICTURES}" stands for in the values

    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("Values", model.Values);
        field("PicturesAddress", model.PicturesAddress);
    }
};

}  // namespace Core
