#pragma once
#include "engine/config/config_file.h"

#include <QHash>

#include <optional>

namespace Core {

// The icon of every venue category.
class VenueIconsConfig : public Engine::ConfigFile {
public:
    struct Icon {
        QString Category;
        QString Name;  // the sprite's
        qint32 Stars = 0;
    };
    // A text file of the program. A line is a category: any word, its id, its icon and its stars, with single blanks
    // between.
    QString CollectionCategoryMapping;

    // From the asset of the running session; none without it.
    static std::optional<Icon> GetCategoryIcon(const QString& categoryId);
    const QHash<QString, Icon>& CategoryToIcon() const;
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("CollectionCategoryMapping", model.CollectionCategoryMapping);
    }

private:
    void readLine(const QString& line) const;

    mutable bool m_isRead = false;
    mutable QHash<QString, Icon> m_icons;
};

}  // namespace Core
