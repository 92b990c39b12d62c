/*
 * Builds the log texts of blueprints. The text of a blueprint ends with that of its config, which
 * adds one line per slot and leaves out images and translations.
 */
#include "server/models/personalized_offers.h"

#include "engine/text/culture.h"

namespace Server::PersonalizedOffers {

using Blueprint = BlueprintsResponse::Blueprint;

QString Blueprint::ToString() const
{
    // The date follows the current culture, so the text varies with it. Without a config the last
    // marker becomes empty.
    return QStringLiteral("id:%1, name:%2, code:%3, createdAt:%4, isActive:%5, config: %6")
        .arg(id, name, code, Engine::Culture::current().dateAndTime(createdAt),
             isActive ? QStringLiteral("True") : QStringLiteral("False"), config ? config->ToString() : QString());
}

QString Blueprint::Config::ToString() const
{
    QString text = QStringLiteral("Slots");
    // value_or returns a copy, which the loop keeps alive to its end; a missing list leaves just
    // the heading.
    for (const Slots& slot : slots.value_or(QList<Slots>()))
        text += u'\n' + slot.ToString();
    return text;
}

QString Blueprint::Config::Slots::ToString() const
{
    return QStringLiteral("id: %1, type: %2, reward: %3").arg(id, type, reward);
}

QString Blueprint::Config::BlueprintImage::ToString() const
{
    return QStringLiteral("placement: %1, value: %2").arg(placement, value);
}

}  // namespace Server::PersonalizedOffers
