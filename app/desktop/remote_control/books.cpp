/*
 * Compares and collects what the game shows of the player's money and venues. Both functions take
 * one Sight and read texts from it, so their answers describe a single moment. showsBooks checks
 * the screen against lines from the sandbox and stops at the first difference; moneyInSight judges
 * nothing and returns the figures as JSON.
 */
#include "app/desktop/remote_control/books.h"

#include "app/desktop/remote_control/reading.h"
#include "engine/ui/text/label.h"
#include "platform/analytics/analytics_catalogue.h"
#include "platform/analytics/analytics_sdk.h"
#include "ui/text/string_utils.h"

#include <QJsonArray>

namespace App {

Engine::ScriptFacts::Answer showsBooks(const QStringList& lines)
{
    const Sight sight;
    // Rows are struck off as lines account for them, so what is left at the end is unknown to the
    // sandbox.
    QStringList rows = readingsOf(sight, "propertyRow");
    for (const QString& line : lines) {
        // The first space splits a line: "cash 1500" gives the head "cash" and the rest "1500". A
        // head with a slash stands for a venue, one without for a currency, whose button is then
        // "cashButton".
        const QString head = line.section(' ', 0, 0), rest = line.section(' ', 1);
        if (!head.contains('/')) {
            const QString shown = readingsOf(sight, head + "Button").value(0);
            // The bar shows amounts in short notation, so the sandbox's number is brought into the
            // same form first.
            if (!showsText(shown, UI::StringUtils::priceShortNotation(rest, {}).trimmed()))
                return {false, QString("the sandbox has %1, the top bar \"%2\"").arg(line, shown)};
        } else if (!rows.removeIf([&](const QString& row) { return showsText(row, head) && showsText(row, rest); })) {
            return {false, QString("the sandbox has %1, the portfolio %2").arg(line, rows.join("; "))};
        }
    }
    return {rows.isEmpty(), rows.isEmpty() ? QString("they agree") : "the sandbox knows nothing of " + rows.first()};
}

QJsonObject moneyInSight(const Wanted& button)
{
    using namespace UI::StringUtils;
    const std::pair<QString, QString> signs[] = {
        {"cash", IconCash}, {"coins", IconCoins}, {"influence", IconInfluence}};
    const Sight sight;
    QJsonObject bar, price;
    for (const auto& [currency, sign] : signs) {
        if (const QStringList shown = readingsOf(sight, currency + "Button"); !shown.isEmpty())
            bar[currency] = shown.first();
    }
    // A popup may have one button of such a name.
    if (bar.size() < 3)
        bar = {};
    // Where the button is not found, price stays empty.
    if (const SeenObject* const seen = sight.Find(button)) {
        for (const Engine::Label* const label : seen->object->getAllBelow<Engine::Label>()) {
            if (answersTo(label->object(), "profitText"))  // what a share pays is no price
                continue;
            for (const auto& [currency, sign] : signs) {
                // The amount is the first word after the sign: the sign followed by " 250 left"
                // gives "250". If several live labels bear the same sign, the last one counts.
                if (const qsizetype at = label->text().indexOf(sign); label->isLive() && at >= 0)
                    price[currency] = label->text().mid(at + sign.size()).trimmed().section(' ', 0, 0);
            }
        }
    }
    QJsonArray reported;
    for (const Platform::AnalyticsSdk::Event& event : Platform::AnalyticsSdk::Instance().Events()) {
        // A boost reports what the player had.
        const auto* const coins = event.Find(Platform::EventParams::COINS_SPENT);
        // The parameter is a variant, so QVariant brings whatever it holds to one integer type.
        if (coins && event.name != Platform::Events::BOOST_RENT_EVENT)
            reported += std::visit([](const auto& value) { return QVariant::fromValue(value).toLongLong(); }, *coins);
    }
    return {{"bar", bar}, {"price", price}, {"reported", reported}};
}

}  // namespace App
