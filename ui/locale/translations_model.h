#pragma once
#include "engine/text/ordered_map.h"

#include <QHash>

#include <optional>

namespace UI {

using Table = Engine::OrderedMap<QString>;

// All texts by their keys. Texts are replaced, never removed.
class TranslationsModel {
public:
    // The service's texts win. Each replacement is made in every text. Throws when both tables are absent.
    // In a text that runs from right to left each place is set apart, so that "£1.99" in it doesn't turn round.
    void Update(const std::optional<Table>& fromService, const std::optional<Table>& fallback,
                const Table& replacements);
    // Empty, with an error in the log, when there is none.
    QString GetTranslation(const QString& key) const;
    bool Has(const QString& key) const { return !_stringsDict.value(key).isEmpty(); }
    bool IsEmpty() const { return _stringsDict.isEmpty(); }

private:
    QHash<QString, QString> _stringsDict;
};

}  // namespace UI
