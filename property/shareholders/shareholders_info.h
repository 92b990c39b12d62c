#pragma once
#include "engine/ui/layout/layout_element.h"
#include "property/card/card_section.h"
#include "property/shareholders/shareholder_record.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// Everybody who owns shares of a venue, the largest holding first. Its layout is ShareholdersSection.
class ShareholdersInfo : public Property::CardSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::ExtendedText, countText)
    LAYOUT_PART(UI::CustomObjectPoolD, pool)
    LAYOUT_PART(Engine::LayoutElement, listElement)
    LAYOUT_PART(Engine::Behaviour, captions)
    LAYOUT_PART(Engine::Behaviour, nobody)
    LAYOUT_TEMPLATE(shareholderRecord)

public:
    static constexpr double TOP_OFFSET = 87;  // room for the captions of the columns
    static constexpr double MIN_SIZE = 250;
    static constexpr double EXPANDED_SIZE = 1113;
    static constexpr qsizetype ROWS_WITHOUT_SCROLLING = 6;

    struct Payload {
        QString TitleKey;
        QList<Game::Portfolio::ShareHolder> ShareholdersData;
        ListedVenue Venue;
    };

    using CardSection::CardSection;

    // The first call opens the list. Later ones bring new figures: what the player has closed stays closed.
    void Initialize(Payload payload);

protected:
    void onCreated() override;
    void onExpanded() override;

private:
    struct PoolData : UI::IPoolDataD {
        ShareholderRecord::Payload Row;
    };

    void makeRows(const Payload& payload);
    void showRows();

    std::vector<std::shared_ptr<PoolData>> shownRows;
    bool wasOpened = false;
};

}  // namespace Property
