/*
 * Shows a venue's category and level, hiding the category when it has no key and leaving the level
 * blank when it is unknown.
 */
#pragma once
#include "core/utils/lookup.h"
#include "engine/object/layout_part.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// A venue's category and level. Its layout is SmallHeader.
class TopHeader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, categoryText)
    LAYOUT_PART(UI::ExtendedText, levelText)

public:
    struct Payload {
        QString CategoryKey;
        std::optional<qint64> Level;
    };

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload)
    {
        // An empty key is never looked up; the text keeps its former key while hidden.
        if (!payload.CategoryKey.isEmpty())
            categoryText->SetKey(Core::textKey(payload.CategoryKey));
        categoryText->setActive(!payload.CategoryKey.isEmpty());
        levelText->setText(payload.Level ? QString::number(*payload.Level) : QString());
    }
};

}  // namespace Property
