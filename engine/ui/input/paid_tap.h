#pragma once
#include "engine/async/clock.h"
#include "engine/object/behaviour.h"

#include <QPointF>

namespace Engine {

// Keeps the player from agreeing to what he has not seen. What has a price takes no press before it has been there, and
// uncovered, for a moment. Of quick taps on it only the first buys, and what comes under a finger that taps on waits
// until that pauses, or has gone on for long. What has no price does so only when it came by a tap that paid.
class PaidTap {
public:
    // Whether a press there may click this.
    bool mayClick(const QPointF& position, double distance, Behaviour* clicked) const;
    // It has come. Answers the same.
    bool press(const QPointF& position, double distance, Behaviour* clicked);
    // Something goes that lay over others, or comes.
    void uncover(double secondsMore);
    // That press has become a tap that agreed to something, such as a price.
    void pay() { m_isPaid = true; }

    // Whether what lies there has to be looked at, each frame.
    bool isWatched() const;
    const QPointF& position() const { return m_position; }
    // What a press there would click by now. Another price on the same button is another thing.
    void look(Behaviour* there);

private:
    bool isThere(const QPointF& position, double distance) const;

    QPointF m_position;
    Clock::Nanoseconds m_watchedSince{0};
    Clock::Nanoseconds m_pressedAt{0};
    Clock::Nanoseconds m_cameAt{0};  // none for what was there before
    Clock::Nanoseconds m_uncoveredAt{0};
    Ref<Behaviour> m_there;
    QString m_terms;
    bool m_isPaid = false;
};

}  // namespace Engine
