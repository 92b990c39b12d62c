#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/layout/groups.h"
#include "engine/ui/motion/timeline.h"

namespace Rewards {

// Scales its content, which has a size of its own, to the room there is. So a card is laid out once, at its largest,
// and its texts shrink with it.
class ScaledToFit : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, content)
public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void fit();
};

// Cards in centred rows, as large as they can be with all of them in sight.
class CardRows : public Engine::Group {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal widestCard MEMBER widestCard FINAL)
public:
    using Group::Group;

    Engine::AxisSize layoutSize(Engine::Axis) const override { return {}; }

protected:
    void arrange(Engine::Axis axis) const override;

private:
    qreal widestCard = 300;
};

// Turns its object round and round: the rays behind a reward.
class Spinning : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double secondsATurn MEMBER secondsATurn FINAL)
public:
    using Behaviour::Behaviour;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    double secondsATurn = 10;
    Engine::Timeline turning;
};

// The trembling of a card that waits to be turned over.
Engine::Timeline& appendTrembling(Engine::Timeline& timeline, Engine::Behaviour* content, double seconds);

}  // namespace Rewards
