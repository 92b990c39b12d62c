#pragma once
#include "engine/async/clock.h"
#include "engine/object/behaviour.h"

#include <QPointF>

namespace Engine {

// Keeps somebody who taps on at one place from agreeing to what he has not seen. What has a price takes no press there
// for half a second after it came under the finger, nor before the taps pause. Of quick taps on one price only the
// first buys. After a tap that paid this holds for all that comes there, and for a second.
class PaidTap {
public:
    // Whether a press there may click this. One elsewhere always may: he looks there.
    bool mayClick(const QPointF& position, double distance, Behaviour* clicked);
    // That press has become a tap that agreed to something, such as a price.
    void pay() { m_isPaid = true; }

    // Whether what lies there has to be looked at, each frame.
    bool isWatched() const;
    const QPointF& position() const { return m_position; }
    // What a press there would click by now. Another price on the same button is another thing.
    void look(Behaviour* there);

private:
    QPointF m_position;
    Clock::Nanoseconds m_watchedSince{0};
    Clock::Nanoseconds m_pressedAt{0};
    Clock::Nanoseconds m_cameAt{0};  // none for what was there before
    Ref<Behaviour> m_there;
    QString m_terms;
    bool m_isPaid = false;
};

}  // namespace Engine
