/*
 * Finds the tier of the phone by looking its model up in a CSV table from the program's resources.
 * The text is split into lines and cells, the cells become typed values in rows keyed by column
 * name, the rows become device records, and the first record with the same model decides. A
 * missing table is passed along as an empty optional and ends as an unlisted model.
 */
#include "platform/tiers/device_tier_service.h"

#include "core/native/device_info.h"
#include "engine/async/main_loop.h"
#include "engine/device/platform.h"
#include "engine/text/culture.h"
#include "engine/text/logging.h"

#include <QFile>
#include <QRegularExpression>

#include <limits>

namespace Platform {
namespace {

using Cell = DeviceTierService::CSVReader::Cell;
using Row = DeviceTierService::CSVReader::Row;

// At the commas outside double quotes.
QStringList splitLine(const QString& line)
{
    QStringList cells{QString()};
    bool isQuoted = false;
    for (const QChar c : line) {
        // Each quote flips the state, and the quotes stay in the cell for toCell to strip. The
        // line a,"b,c",d gives three cells, the middle one still quoted.
        isQuoted = isQuoted != (c == u'"');
        if (c == u',' && !isQuoted)
            cells += QString();
        else
            cells.last() += c;
    }
    return cells;
}

Cell toCell(QString text)
{
    while (text.startsWith(u'"'))
        text.remove(0, 1);
    while (text.endsWith(u'"'))
        text.chop(1);
    text.remove(u'\\');
    using Limits = std::numeric_limits<int>;
    // Whole numbers are tried first, since the tier is later read as an int. One outside the range
    // of int falls through to the float test, and what is no number stays text.
    if (const auto whole = Engine::Culture::toInt64(text); whole && *whole >= Limits::min() && *whole <= Limits::max())
        return int(*whole);
    if (const auto number = Engine::Culture::current().toDouble(text))
        return float(*number);
    return text;
}

const Cell& cellOf(const Row& row, const char* column)
{
    const Cell* const cell = row.find(QString::fromLatin1(column));
    if (!cell)
        throw Engine::Error(QStringLiteral("The table of devices has no column ") + QLatin1String(column));
    return *cell;
}

QString textOf(const Row& row, const char* column)
{
    // A cell that was read as a number gives a null string here, not its digits.
    const QString* const text = std::get_if<QString>(&cellOf(row, column));
    return text ? *text : QString();
}

}  // namespace

QList<Row> DeviceTierService::CSVReader::Read(const QString& text)
{
    // The two-character endings stand first, so that one of them counts as one break and not as
    // two.
    static const QRegularExpression lineEnd(QStringLiteral("\r\n|\n\r|\n|\r"));
    const QStringList lines = text.split(lineEnd);
    const QStringList names = splitLine(lines.first());
    QList<Row> rows;
    for (const QString& line : lines.mid(1)) {
        const QStringList cells = splitLine(line);
        // Drops blank lines, such as the one after a final line break, and also rows whose first
        // cell is empty.
        if (cells.first().isEmpty())
            continue;
        Row row;
        // Surplus cells are ignored, and a short row lacks its last columns: with four names and
        // three cells, cellOf throws when asked for the fourth.
        for (qsizetype i = 0; i < std::min(names.size(), cells.size()); ++i)
            row[names[i]] = toCell(cells[i]);
        rows += row;
    }
    return rows;
}

QList<DeviceTierService::DeviceTierData> DeviceTierService::ToDeviceTierData(const QList<CSVReader::Row>& rows)
{
    QList<DeviceTierData> devices;
    for (const Row& row : rows) {
        // A tier that is not a whole number gives no value, and GetDeviceTier then answers with an
        // empty string.
        const int* const tier = std::get_if<int>(&cellOf(row, "tier"));
        devices += {textOf(row, "device_category"), textOf(row, "device_mobile_brand_name"),
                    textOf(row, "device_mobile_model_name"), tier ? std::optional(*tier) : std::nullopt};
    }
    return devices;
}

std::optional<QString> DeviceTierService::LoadCsv()
{
    const QLatin1String path = Engine::Platform::instance().isAndroid() ? ANDROID_DEVICES_PATH : IOS_DEVICES_PATH;
    QFile table(QStringLiteral(":/") + path + QStringLiteral(".csv"));
    if (table.open(QIODevice::ReadOnly))
        return QString::fromUtf8(table.readAll());
    Engine::Log::error(QStringLiteral("Could not found DevicesTierFile in resources at path: ") + path);
    return std::nullopt;
}

std::optional<QList<DeviceTierService::DeviceTierData>> DeviceTierService::Parse(const std::optional<QString>& table)
{
    return table ? std::optional(ToDeviceTierData(CSVReader::Read(*table))) : std::nullopt;
}

QString DeviceTierService::GetDeviceTier()
{
    const QString UNLISTED = QStringLiteral("3");
    const Engine::Platform& platform = Engine::Platform::instance();
    if (platform.isEditor())
        return QStringLiteral("");
    const auto devices = Parse(LoadCsv());
    const QString model = platform.isIos() ? platform.deviceModel : Core::DeviceInfoPlugin::GetDeviceInfoCode();
    Engine::Log::info(QStringLiteral("deviceModel: ") + model);
    for (const DeviceTierData& device : devices.value_or(QList<DeviceTierData>())) {
        // The null test is needed because Qt compares a null string as equal to an empty one, so
        // an empty model would match a name that was no text.
        if (!device.DeviceMobileModelName.isNull()
            && device.DeviceMobileModelName.compare(model, Qt::CaseInsensitive) == 0)
            return device.Tier ? QString::number(*device.Tier) : QStringLiteral("");
    }
    return UNLISTED;
}

}  // namespace Platform
