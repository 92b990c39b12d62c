/*
 * Finds the icon of a venue category in a text file that the config names. The file is read once,
 * at the first call of CategoryToIcon, and its lines are kept in a hash by category. Check
 * triggers that reading, so bad lines are reported then, not at the first lookup.
 */
#include "core/config/artwork/venue_icons_config.h"

#include "core/session/game_session.h"

#include <QFile>

namespace Core {

// Empty when there is no configuration yet, when it lacks this config, or when the category is
// unknown.
std::optional<VenueIconsConfig::Icon> VenueIconsConfig::GetCategoryIcon(const QString& categoryId)
{
    Engine::Configs* const configs = GameSession::Configuration.get();
    const auto* const config = configs ? configs->GetConfig<VenueIconsConfig>() : nullptr;
    if (!config || !config->CategoryToIcon().contains(categoryId))
        return std::nullopt;
    return config->CategoryToIcon().value(categoryId);
}

const QHash<QString, VenueIconsConfig::Icon>& VenueIconsConfig::CategoryToIcon() const
{
    // Set before the file is opened, so a file that fails to open is reported once and leaves the
    // hash empty for good.
    if (!m_isRead) {
        m_isRead = true;
        QFile file(CollectionCategoryMapping);
        if (!file.open(QIODevice::ReadOnly))
            report(QStringLiteral("null reference for CollectionCategoryMapping"));
        for (const QString& line : QString::fromUtf8(file.readAll()).split(u'\n')) {
            if (!line.isEmpty())
                readLine(line.endsWith(u'\r') ? line.chopped(1) : line);
        }
    }
    return m_icons;
}

void VenueIconsConfig::readLine(const QString& line) const
{
    // Parts are category, icon name and stars after a first one that is ignored: "x food burger 3"
    // gives food, burger, 3. Two spaces in a row make an empty part and shift the rest.
    const QStringList parts = line.split(u' ');
    if (parts.size() < 4) {
        report(
            QStringLiteral("invalid lin in mapping file, could not correctly parse it: %1. Will ignore it.").arg(line));
        return;
    }
    bool isNumber = false;
    const Icon icon{parts[1], parts[2], parts[3].toInt(&isNumber)};
    // A line is stored if it passes each test; for a repeated category the first line counts.
    if (icon.Category.isEmpty())
        report(QStringLiteral("empty category string"));
    else if (icon.Name.isEmpty())
        report(QStringLiteral("empty icon name string"));
    else if (!isNumber)
        report(QStringLiteral("failed to parse stars value as int: %1").arg(parts[3]));
    else if (!m_icons.contains(icon.Category))
        m_icons.insert(icon.Category, icon);
}

void VenueIconsConfig::Check() const
{
    if (CollectionCategoryMapping.isEmpty())
        report(QStringLiteral("null reference for CollectionCategoryMapping"));
    else
        CategoryToIcon();
}

}  // namespace Core
