/*
 * Fills and measures the rows of the activity feed, and lets a row of a mixed list hold a copy of
 * some template. Filling and measuring share setTexts, so a row used for measuring gets the same
 * texts as the one that is shown. The parameters of a description are put in by fillDescription.
 */
#include "market/messages/activity_list_item.h"

#include "core/utils/lookup.h"
#include "core/utils/string_format.h"
#include "engine/text/culture.h"
#include "engine/ui/text/markup.h"
#include "ui/lists/striped_tile.h"
#include "ui/text/string_utils.h"

#include <QRegularExpression>

namespace Market {

QString fillDescription(const QString& description, const Engine::OrderedMap<QString>& params)
{
    using namespace UI::StringUtils;
    static const QRegularExpression mark(QStringLiteral(R"(\{([^{}]*)\}|[$§])"));
    const auto replacement = [&](const QRegularExpressionMatch& found) {
        // A match of one character can only be one of the two signs, since even an empty pair of
        // braces is two long. A name without a parameter stays in the text with its braces.
        if (found.capturedLength() == 1)
            return found.captured() == u'$' ? IconCash : IconShares;
        const QString* const value = params.find(found.captured(1));
        if (!value)
            return found.captured();
        // An empty priceCash takes the plain path, so priceShortNotation never gets an empty
        // string.
        const bool isCash = found.captured(1) == QLatin1String("priceCash") && !value->isEmpty();
        return isCash ? priceShortNotation(*value, QString())
                      : Core::Translations::Apart(Engine::Markup::plain(*value), description);
    };
    // The matches come from the description, not from the growing text, so a sign inside a value
    // is not replaced in turn. For "{a} for $5" the pieces are the value of a, " for ", the cash
    // icon and, after the loop, "5".
    QString text;
    qsizetype end = 0;
    for (const QRegularExpressionMatch& found : mark.globalMatch(description)) {
        text += description.mid(end, found.capturedStart() - end) + replacement(found);
        end = found.capturedEnd();
    }
    return text + description.mid(end);
}

bool ActivityListItem::IsOffer(const Game::Activity& activity)
{
    return activity.Type == QLatin1String("you_received_offer")
           || activity.Type == QLatin1String("your_offer_countered");
}

void ActivityListItem::SetData(const Payload& payload)
{
    UI::loadStripedTile(loaderBackground, payload.Index);
    setSizeDelta({sizeDelta().width(), payload.AvailableWidthWithoutMargins});
    icon->setActive(!payload.Config.Icon.isNull());
    icon->setSprite(payload.Config.Icon);
    setTexts(payload);
}

void ActivityListItem::setTexts(const Payload& payload)
{
    const auto bind = [](UI::TranslatableText* text, const QString& id, auto... transformation) {
        // Cleared first, so that without an id nothing of an earlier entry's text remains to be
        // shown or measured.
        text->setText({});
        if (!id.isEmpty())
            text->SetKey(Core::textKey(id), transformation...);
        text->setActive(!id.isEmpty());
    };
    const auto& params = payload.Activity.Params;
    bind(title, payload.Config.TitleId);
    // An entry without parameters has no message, even if its config names a description. The
    // transformation holds its own copy of the parameters and so does not depend on the payload's
    // life.
    bind(message, params ? payload.Config.DescriptionId : QString(),
         [params](const QString& description) { return params ? fillDescription(description, *params) : QString(); });
    dateTime->setText(Engine::Culture::current().dateAndTime(payload.Activity.Date.toLocal()));
}

double ActivityListItem::GetPreferredHeight(const Payload& payload)
{
    setTexts(payload);
    // In a list 1000 wide the texts get 1000 - 30 - 204 = 766.
    const double width = payload.AvailableWidthWithoutMargins - RIGHT_MARGIN - LEFT_MARGIN;
    return message->preferredSize(width).height() + BOTTOM_MARGIN + title->preferredSize(width).height()
           + dateTime->preferredSize(width).height();
}

void ActivitiesListItemWithContent::SetData(const Engine::Template& contentTemplate,
                                            const std::function<void(Engine::Behaviour*)>& setupCallback)
{
    // The earlier copy goes first, so the row never holds two.
    dropContent();
    content = Engine::Scene::instance().copy(contentTemplate, contentContainer ? contentContainer : object());
    if (content)
        setupCallback(content);
}

void ActivitiesListItemWithContent::onDisabled()
{
    dropContent();
    Behaviour::onDisabled();
}

void ActivitiesListItemWithContent::dropContent()
{
    if (content)
        content->destroy();
}

}  // namespace Market
