#pragma once
#include "core/balance/configs_service.h"
#include "game/nearby/category_trends.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/tabs_group.h"

namespace UI::Flyout::Trends {

// The three tabs of the trends. It keeps their headers up to date; the pages follow the trends themselves.
class TrendTabsGroup : public UI::TabsGroup::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, tabContentViewport)
    LAYOUT_PART(Engine::Behaviour, tabHeadersContainer)
    // Both show the selected header's trend.
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, titleText)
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
    static std::optional<Models::Categories::CategoryTrend>
    trendOf(const Models::Categories::CategoriesTrendPtr& trends, TrendType type);

private:
    void OnTrendUpdated(const Models::Categories::CategoriesTrendPtr& trends, const Services::BalanceConfig& config);
};

// The header of one trend. While it is selected, the sheet has its title and its colour.
class TrendTabButton : public UI::TabsGroup::TabButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, trendValue)
    LAYOUT_PART(Engine::Behaviour, unknownTrendIcon)
    LAYOUT_PART(Engine::Behaviour, trentTimerContainer)
    LAYOUT_PART(UI::ExtendedText, trendTImer)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, buttonTitle)
    LAYOUT_PART(Engine::Button, showTooltipButton)
    // Of the words that follow the header's label in the title.
    Q_PROPERTY(QString titleTextKey MEMBER titleTextKey FINAL)

public:
    static constexpr QLatin1String UNKNOWN_TREND_PRICE{"-?"};

    using TabButton::TabButton;

    void SetTrendData(const QString& titleTranslation, const std::optional<Models::Categories::CategoryTrend>& trend,
                      const Services::BalanceConfig& config, bool shouldShowEndTimer);

protected:
    void onCreated() override;
    void OnSelected() override;
    void OnDeselected() override;

private:
    void showAsSelected();
    void ShowTrendTooltip();

    QString titleTextKey;
    QString categoryNameId;
    std::optional<QColor> colour;
    Countdown countdown;
};

}  // namespace UI::Flyout::Trends
