/*
 * Describes the kinds of employees: their codes, the backend's names for them, and the texts and
 * pictures that go with each entry. The config file fills a plain list, and Configs() turns that
 * list into a map by type for lookups.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"

#include <QList>
#include <QMap>

namespace Core {

enum class EmployeeType : qint32 { none = 0, base = 1, basexxl = 2, assistant = 3, assistantxxl = 4, assistant2 = 5 };

// How the backend names them; letter case counts.
namespace EmployeesTypes {

// "Base" or "assistant.XXL" would not be found. There is no key for none.
inline const QMap<QString, EmployeeType> Keys = {
    {QStringLiteral("base"), EmployeeType::base},
    {QStringLiteral("base.xxl"), EmployeeType::basexxl},
    {QStringLiteral("assistant"), EmployeeType::assistant},
    {QStringLiteral("assistant.xxl"), EmployeeType::assistantxxl},
    {QStringLiteral("assistant.2"), EmployeeType::assistant2},
};

}  // namespace EmployeesTypes

struct EmployeeConfig {
    // Stays none when nothing is read into it, and Configs() then files the entry under none.
    EmployeeType type = EmployeeType::none;
    QString titleTextKey;
    QString descriptionTextKey;
    QString leftProgressTextKey;
    QString rightProgressTextKey;
    AssetType SpriteNameKey;
    AssetType BackgroundNameKey;

    static void Fields(auto& model, auto& field)
    {
        field.text("type", model.type);
        field("titleTextKey", model.titleTextKey);
        field("descriptionTextKey", model.descriptionTextKey);
        field("leftProgressTextKey", model.leftProgressTextKey);
        field("rightProgressTextKey", model.rightProgressTextKey);
        field("SpriteNameKey", model.SpriteNameKey);
        field("BackgroundNameKey", model.BackgroundNameKey);
    }
};

// How those who collect the rent look and read.
class EmployeesConfig : public Engine::ConfigFile {
public:
    QList<EmployeeConfig> configs;

    // Builds a new map on each call, so keep the result when looking up several types. If two
    // entries share a type, the later one in the list wins, since insert replaces the value.
    QMap<EmployeeType, EmployeeConfig> Configs() const
    {
        QMap<EmployeeType, EmployeeConfig> byType;
        for (const EmployeeConfig& employee : configs)
            byType.insert(employee.type, employee);
        return byType;
    }
    void Check() const override {}

    static void Fields(auto& model, auto& field) { field("configs", model.configs); }
};

}  // namespace Core
