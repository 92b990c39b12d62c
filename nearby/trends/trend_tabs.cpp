#include "nearby/trends/trend_tabs.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "game/balance/balance_lookup.h"
#include "game/nearby/categories_service.h"
#include "nearby/trends/trend_look.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/notices.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::Trends {

void TrendTabsGroup::Init(const Payload& payload)
{
    TabsGroup::Init({payload.Configs, tabContentViewport->rectSize().width()});
    Engine::combineLatest(service<Services::ICategoriesService>()->CurrentTrendModel(),
                          service<Services::IConfigsService>()->Configs().stream())
        .subscribe([this](const auto& latest) { OnTrendUpdated(std::get<0>(latest), std::get<1>(latest)); })
        .until(this);
}

std::optional<Models::Categories::CategoryTrend>
TrendTabsGroup::trendOf(const Models::Categories::CategoriesTrendPtr& trends, TrendType type)
{
    if (!trends)
        return std::nullopt;
    if (type == Current)
        return trends->Current;
    const auto& list = type == Previous ? trends->Previous : trends->Next;
    return list.isEmpty() ? std::nullopt : std::optional(list.first());
}

void TrendTabsGroup::OnTrendUpdated(const Models::Categories::CategoriesTrendPtr& trends,
                                    const Services::BalanceConfig& config)
{
    const auto headers = tabHeadersContainer->getAllBelow<TrendTabButton>();
    if (headers.size() <= Next)
        return;
    if (const auto previous = trendOf(trends, Previous))
        headers[Previous]->SetTrendData(TRENDS_PREVIOUS_LABEL, previous, config, false);
    headers[Current]->SetTrendData(TRENDS_CURRENT_LABEL, trendOf(trends, Current), config, true);
    headers[Next]->SetTrendData(TRENDS_NEXT_LABEL, trendOf(trends, Next), config, false);
}

void TrendTabButton::onCreated()
{
    TabButton::onCreated();
    showTooltipButton->onClick.add({this, &TrendTabButton::ShowTrendTooltip});
}

void TrendTabButton::SetTrendData(const QString& titleTranslation,
                                  const std::optional<Models::Categories::CategoryTrend>& trend,
                                  const Services::BalanceConfig& config, bool shouldShowEndTimer)
{
    namespace Look = UI::Trends::TrendLook;
    buttonTitle->SetKey(titleTranslation);
    unknownTrendIcon->setActive(!trend);
    venueIcon->setActive(trend.has_value());

    countdown.stop();
    trentTimerContainer->setActive(false);
    if (shouldShowEndTimer && trend && trend->EndTime) {
        countdown.start(this, *trend->EndTime, {.label = trendTImer, .onTick = [this](Engine::TimeSpan left) {
                                                    trentTimerContainer->setActive(left > Engine::TimeSpan());
                                                }});
    }

    const auto category = trend ? BalanceLookup::category(config, trend->CategoryID) : std::nullopt;
    categoryNameId = category ? category->NameID : QString();
    colour = category ? BalanceLookup::collectionColour(config, category->CollectionID) : std::nullopt;
    if (!trend || category)
        trendValue->setText(trend && trend->Trend ? Look::percent(*trend->Trend)
                                                  : Amounts::withPercent(UNKNOWN_TREND_PRICE));
    if (const auto icon = category ? Look::categoryIcon(category->CollectionID, category->NameID) : std::nullopt)
        venueIcon->Setup(*icon);
    if (IsSelected())
        showAsSelected();
}

void TrendTabButton::OnSelected()
{
    using Config::UI::TextColorStyle, Config::UI::TextMaterialStyle, Config::UI::TextSizeStyle;
    TabButton::OnSelected();
    buttonTitle->SetStyle(TextMaterialStyle::BodyDefault, TextColorStyle::Primary, TextSizeStyle::Normal);
    showAsSelected();
}

void TrendTabButton::OnDeselected()
{
    TabButton::OnDeselected();
    showTooltipButton->setActive(false);
}

void TrendTabButton::showAsSelected()
{
    const auto* const group = getAbove<TrendTabsGroup>();
    group->titleText->SetKey(buttonTitle->key(), [second = titleTextKey](const QString& label) -> QString {
        return label + u' ' + LocaleSystem::LocalizationManager::Translations().GetTranslation(second);
    });
    showTooltipButton->setActive(!categoryNameId.isEmpty());
    const auto grey = Styles::UILayoutProvider::Current().GetColorStyle(Config::UI::ColorStyleID::LabelBackground);
    const QColor tint = colour.value_or(grey ? QColor(grey->Value) : QColor(Qt::gray));
    background->setColor(tint);
    group->screenBackgroundImage->setColor(tint);
}

void TrendTabButton::ShowTrendTooltip()
{
    constexpr QSizeF SIZE{400, 80};
    constexpr QPointF OFFSET{0, 200};
    showTip(Auxiliary::textKey(categoryNameId), {}, object(), {SIZE, OFFSET});
}

}  // namespace UI::Flyout::Trends
