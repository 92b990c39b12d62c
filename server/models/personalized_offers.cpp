#include "personalized_offers.h"

#include <QDateTime>
#include <QLocale>

namespace Server::Models::PersonalizedOffers {

using Blueprint = BlueprintsResponse::Blueprint;

QString Blueprint::ToString() const
{
    const QDateTime created(QDate(createdAt.year(), createdAt.month(), createdAt.day()),
                            QTime(createdAt.hour(), createdAt.minute(), createdAt.second()));
    return QStringLiteral("id:%1, name:%2, code:%3, createdAt:%4, isActive:%5, config: %6")
        .arg(id, name, code, QLocale::system().toString(created, QLocale::ShortFormat),
             isActive ? QStringLiteral("True") : QStringLiteral("False"), config ? config->ToString() : QString());
}

QString Blueprint::Config::ToString() const
{
    QString text = QStringLiteral("Slots");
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

}  // namespace Server::Models::PersonalizedOffers
