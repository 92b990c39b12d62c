#pragma once
#include "game/property/portfolio_card.h"
#include "property/card/card_section.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// One line of the daily profit.
class ProfitText : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, label)
    LAYOUT_PART(UI::ExtendedText, value)

public:
    using Behaviour::Behaviour;

    void Set(const QString& labelKey, const QString& text, const Core::FontID& textStyle)
    {
        label->SetKey(labelKey);
        value->setText(text);
        value->SetStyle(textStyle);
    }
};

// What the player's shares earn in a day; opened, line by line. Its layout is ProfitSection, hidden until it is filled.
class ProfitValueInfo : public Property::CardSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::ExtendedText, info)
    LAYOUT_PART(Engine::Behaviour, openTitle)  // in the place of both while it is open
    LAYOUT_TEMPLATE(profitText)
    LAYOUT_TEMPLATE(lineBorder)

public:
    static constexpr QLatin1String TITLE_KEY{"propertycard_owned_profit_label"};

    struct Payload {
        double DailyProfit = 0;  // of all the player's shares
        bool IsExpandable = false;
        qint64 Shares = 0;
        std::optional<Game::Portfolio::Estimation> Earnings;
        std::optional<Game::ShareholdersTiers> ShareholdersTiers;
        QString PlayerID;
    };

    struct Line {
        QString LabelKey;
        QString Sign;
        double Amount = 0;
        Core::TextColorStyle Colour = Core::TextColorStyle::Primary;
        bool IsSum = false;  // stands under a rule
    };

    using CardSection::CardSection;

    // The section stays open or closed; without a breakdown it closes.
    void Initialize(const Payload& payload);
    static QList<Line> Breakdown(const Payload& payload);

protected:
    void toggleExpanded(bool value) override;
};

}  // namespace Property
