#pragma once

#include "game/navigation/payload.h"
#include "game/rewards/chest.h"

#include <QPointF>

namespace Game {

// Popup ChestRewardPopup: the chest of the map.
struct ChestRewardPayload : IPopupPayload {
    ChestRewardPayload(ChestPtr chest, const QPointF& beginPosition, const QString& closedTexture,
                       const QString& openTexture)
        : Chest(std::move(chest)), BeginPosition(beginPosition), ClosedTexture(closedTexture), OpenTexture(openTexture)
    {
    }

    ChestPtr Chest;
    QPointF BeginPosition;  // on the screen: the chest flies in from there
    QString ClosedTexture;  // paths: root/bundle/sprite
    QString OpenTexture;
};

// What popups on ChestRewardPopupBase are opened with; each adds its own.
struct ChestRewardBasePayload : IPopupPayload {
    ChestRewardBasePayload(const QString& bundleName, const QString& chestOpened, const QString& chestLocked,
                           const QString& titleKey, const QPointF& beginPosition)
        : BundleName(bundleName),
          ChestOpened(chestOpened),
          ChestLocked(chestLocked),
          TitleKey(titleKey),
          BeginPosition(beginPosition)
    {
    }

    QString BundleName;
    QString ChestOpened;  // sprites of the bundle's atlas
    QString ChestLocked;
    QString TitleKey;
    QPointF BeginPosition;  // on the screen; the chest comes to rest as far from the middle of its area
};

}  // namespace Game
