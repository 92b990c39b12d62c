#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>

#include <optional>
#include <variant>

namespace Platform {

// Sorts phones into tiers by their model, from a table that the program ships for each system.
class DeviceTierService {
public:
    struct DeviceTierData {
        QString DeviceCategory;
        QString DeviceMobileBrandName;
        QString DeviceMobileModelName;
        std::optional<int> Tier;
    };
    // Comma-separated values below a line of names. Cells in double quotes may hold commas.
    struct CSVReader {
        using Cell = std::variant<int, float, QString>;
        using Row = Engine::OrderedMap<Cell>;
        static QList<Row> Read(const QString& text);
    };
    static constexpr QLatin1String ANDROID_DEVICES_PATH{"DeviceTiers/BundleOffersTierDevice_Android"};
    static constexpr QLatin1String IOS_DEVICES_PATH{"DeviceTiers/BundleOffersTierDevice_iOS"};

    // The tier's number, "3" for an unlisted model, nothing on a desktop. Throws when the table lacks a column.
    static QString GetDeviceTier();
    static std::optional<QString> LoadCsv();
    static std::optional<QList<DeviceTierData>> Parse(const std::optional<QString>& table);
    static QList<DeviceTierData> ToDeviceTierData(const QList<CSVReader::Row>& rows);
};

}  // namespace Platform
