#pragma once
#include "engine/async/clock.h"
#include "engine/object/behaviour.h"

#include <QPointF>

namespace Engine {

// The last tap that agreed to something, such as a price. What comes under the finger by it takes no press for a
// second, nor while the player taps on without a pause: he has not seen it yet.
class PaidTap {
public:
    void begin(const QPointF& position, Behaviour* clicked, const QString& terms);
    // Whether what lies there has to be looked at, each frame.
    bool isWatched() const;
    const QPointF& position() const { return m_position; }
    // What a press there would click by now. Another price on the same button is another thing.
    void look(Behaviour* there);

    // A press elsewhere ends it.
    bool mayClick(const QPointF& position, double distance);

private:
    QPointF m_position;
    Clock::Nanoseconds m_time{0};
    Ref<Behaviour> m_there;
    QString m_terms;
    Clock::Nanoseconds m_cameAt{0};
    Clock::Nanoseconds m_refusedAt{0};
};

}  // namespace Engine
