#pragma once
#include "core/balance/configs_service.h"
#include "game/nearby/category_trends.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/tabs_group.h"

namespace Nearby {

// The three tabs of the trends. It keeps their headers up to date; the pages follow the trends themselves.
class TrendTabsGroup : public UI::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, tabContentViewport)
    LAYOUT_PART(Engine::Behaviour, tabHeadersContainer)
    // Both show the selected header's trend.
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(Engine::Graphic, screenBackgroundImage)

public:
    // In the order of the tabs.
    enum TrendType { Previous = 0, Current = 1, Next = 2 };
    Q_ENUM(TrendType)

    static constexpr QLatin1String TRENDS_PREVIOUS_LABEL{"trends_previous_label"};
    static constexpr QLatin1String TRENDS_CURRENT_LABEL{"trends_current_label"};
    static constexpr QLatin1String TRENDS_NEXT_LABEL{"trends_next_label"};

    using TabsGroup::TabsGroup;

    void Init(const Payload& payload) override;
    static std::optional<Game::Categories::CategoryTrend> TrendOf(const Game::Categories::CategoriesTrendPtr& trends,
                                                                  TrendType type);

private:
    void onTrendUpdated(const Game::Categories::CategoriesTrendPtr& trends, const Core::BalanceConfig& config);
};

// The header of one trend. While it is selected, the sheet has its title and its colour.
class TrendTabButton : public UI::TabButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, trendValue)
    LAYOUT_PART(Engine::Behaviour, unknownTrendIcon)
    LAYOUT_PART(Engine::Behaviour, trentTimerContainer)
    LAYOUT_PART(UI::ExtendedText, trendTImer)
    LAYOUT_PART(UI::TranslatableText, buttonTitle)
    LAYOUT_PART(Engine::Button, showTooltipButton)
    // Of the words that follow the header's label in the title.
    Q_PROPERTY(QString titleTextKey MEMBER titleTextKey FINAL)

public:
    static constexpr QLatin1String UNKNOWN_TREND_PRICE{"-?"};

    using TabButton::TabButton;

    void SetTrendData(const QString& titleTranslation, const std::optional<Game::Categories::CategoryTrend>& trend,
                      const Core::BalanceConfig& config, bool shouldShowEndTimer);

protected:
    void onCreated() override;
    void onSelected() override;
    void onDeselected() override;

private:
    void showAsSelected();
    void showTrendTooltip();

    QString titleTextKey;
    QString categoryNameId;
    std::optional<QColor> colour;
    UI::Countdown countdown;
};

}  // namespace Nearby
