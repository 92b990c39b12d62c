/*
 * Feeds the three headers from the latest trends and balance config, and lets the selected one set
 * the title and background of the whole sheet. The group picks a trend for each header with
 * TrendOf, and SetTrendData turns it into icon, value, countdown, name and colour. The name and
 * colour are kept in the button, because selecting it later shows them through showAsSelected.
 */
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

namespace Nearby {

void TrendTabsGroup::Init(const Payload& payload)
{
    TabsGroup::Init({payload.Configs, tabContentViewport->rectSize().width()});
    // Either source can change alone: a new config redraws the headers with the trends already
    // known, and new trends use the config already known.
    Engine::combineLatest(service<Game::ICategoriesService>()->CurrentTrendModel(),
                          service<Core::IConfigsService>()->Configs().stream())
        .subscribe([this](const auto& latest) { onTrendUpdated(std::get<0>(latest), std::get<1>(latest)); })
        .until(this);
}

std::optional<Game::Categories::CategoryTrend>
TrendTabsGroup::TrendOf(const Game::Categories::CategoriesTrendPtr& trends, TrendType type)
{
    if (!trends)
        return std::nullopt;
    // The current trend is a single value, whereas the previous and next ones are lists of which
    // the first entry counts. An empty list gives none.
    if (type == Current)
        return trends->Current;
    const auto& list = type == Previous ? trends->Previous : trends->Next;
    return list.isEmpty() ? std::nullopt : std::optional(list.first());
}

void TrendTabsGroup::onTrendUpdated(const Game::Categories::CategoriesTrendPtr& trends,
                                    const Core::BalanceConfig& config)
{
    const auto headers = tabHeadersContainer->getAllBelow<TrendTabButton>();
    // Next is the highest index used below, so at least three headers are needed; with two,
    // nothing is updated.
    if (headers.size() <= Next)
        return;
    // Without a previous trend its header is left as it is, while the other two are also called
    // with none and then show the unknown state.
    if (const auto previous = TrendOf(trends, Previous))
        headers[Previous]->SetTrendData(TRENDS_PREVIOUS_LABEL, previous, config, false);
    headers[Current]->SetTrendData(TRENDS_CURRENT_LABEL, TrendOf(trends, Current), config, true);
    headers[Next]->SetTrendData(TRENDS_NEXT_LABEL, TrendOf(trends, Next), config, false);
}

void TrendTabButton::onCreated()
{
    TabButton::onCreated();
    showTooltipButton->onClick.add({this, &TrendTabButton::showTrendTooltip});
}

void TrendTabButton::SetTrendData(const QString& titleTranslation,
                                  const std::optional<Game::Categories::CategoryTrend>& trend,
                                  const Core::BalanceConfig& config, bool shouldShowEndTimer)
{
    buttonTitle->SetKey(titleTranslation);
    unknownTrendIcon->setActive(!trend);
    venueIcon->setActive(trend.has_value());

    // The header may have counted down to another trend's end. The timer stays hidden until a tick
    // reports time left, and the tick at zero hides it again.
    countdown.Stop();
    trentTimerContainer->setActive(false);
    if (shouldShowEndTimer && trend && trend->EndTime) {
        countdown.Start(this, *trend->EndTime, {.label = trendTImer, .onTick = [this](Engine::TimeSpan left) {
                                                    trentTimerContainer->setActive(left > Engine::TimeSpan());
                                                }});
    }

    const auto category = trend ? Game::BalanceLookup::category(config, trend->CategoryID) : std::nullopt;
    categoryNameId = category ? category->NameID : QString();
    colour = category ? Game::BalanceLookup::collectionColour(config, category->CollectionID) : std::nullopt;
    // A trend of 0.15 reads 15%, and an absent trend or value shows the unknown mark. If the trend
    // is there but its category is not in the config, the former text stays.
    if (!trend || category)
        trendValue->setText(trend && trend->Trend ? TrendLook::percent(*trend->Trend)
                                                  : UI::Amounts::withPercent(UNKNOWN_TREND_PRICE));
    if (const auto icon = category ? TrendLook::categoryIcon(category->CollectionID, category->NameID) : std::nullopt)
        venueIcon->Setup(*icon);
    // The sheet shows copies of this header's name and colour, so a change while it is selected
    // has to be passed on.
    if (IsSelected())
        showAsSelected();
}

void TrendTabButton::onSelected()
{
    using Core::TextColorStyle;
    using Core::TextMaterialStyle;
    using Core::TextSizeStyle;
    TabButton::onSelected();
    buttonTitle->SetStyle(TextMaterialStyle::BodyDefault, TextColorStyle::Primary, TextSizeStyle::Normal);
    showAsSelected();
}

void TrendTabButton::onDeselected()
{
    TabButton::onDeselected();
    showTooltipButton->setActive(false);
}

void TrendTabButton::showAsSelected()
{
    const auto* const group = getAbove<TrendTabsGroup>();
    // The second part is looked up inside the callback, each time the title is composed, and
    // follows the label after a space.
    group->titleText->SetKey(buttonTitle->Key(), [second = titleTextKey](const QString& label) -> QString {
        return label + u' ' + UI::LocalizationManager::Translations().GetTranslation(second);
    });
    // The tip's text is made from the category's name id, so without one there is nothing to show.
    showTooltipButton->setActive(!categoryNameId.isEmpty());
    const auto grey = UI::UILayoutProvider::Current().GetColorStyle(Core::ColorStyleID::LabelBackground);
    // The collection's colour wins, then the style's label background, and plain grey if neither
    // exists.
    const QColor tint = colour.value_or(grey ? QColor(grey->Value) : QColor(Qt::gray));
    background->setColor(tint);
    group->screenBackgroundImage->setColor(tint);
}

void TrendTabButton::showTrendTooltip()
{
    constexpr QSizeF SIZE{400, 80};
    constexpr QPointF OFFSET{0, 200};
    UI::showTip(Core::textKey(categoryNameId), {}, object(), {SIZE, OFFSET});
}

}  // namespace Nearby
