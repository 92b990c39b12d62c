#pragma once
#include "engine/async/clock.h"
#include "engine/ui/input/control.h"

#include <QPointF>

namespace Engine {

// Keeps the player from agreeing to what he has not seen. What has a price takes no press before it could be seen for a
// moment. Of quick taps on it only the first buys, and what comes under a finger that taps on waits until that pauses;
// another price of the same thing only until he has gone on for long. What has no price does so only when it came by a
// tap that paid.
class PaidTap {
public:
    // Whether a press there may click this.
    bool mayClick(const QPointF& position, double distance, Behaviour* clicked);
    // It has come. Answers the same.
    bool press(const QPointF& position, double distance, Behaviour* clicked);
    // That press has become a tap that agreed to something, such as a price.
    void pay() { m_isPaid = true; }

    // This has a price from now on, or another one.
    void watchTerms(Control* control);
    // Looks at all that has a price, ten times a second, and at some of it in each frame.
    void lookAround(double frameTime);

    // Whether what lies there has to be looked at, each frame.
    bool isWatched() const;
    const QPointF& position() const { return m_position; }
    // What a press there would click by now. Another price on the same button is another thing.
    void look(Behaviour* there);

private:
    struct Price {
        Ref<Control> control;
        QPointF place;     // of its middle, in the window
        double since = 0;  // when it could first be seen there
    };
    Price* priceOf(const Control* control);
    void lookAt(Price& price) const;
    bool isThere(const QPointF& position, double distance) const;

    std::vector<Price> m_prices;
    double m_looksDue = 0;
    double m_seconds = 0;  // of frames: a long one shows no more than a short one
    QPointF m_position;
    Clock::Nanoseconds m_pressedAt{0};
    Clock::Nanoseconds m_cameAt{0};  // none for what was there before
    Ref<Behaviour> m_clicked;        // by the press that is being watched
    Ref<Behaviour> m_there;          // by now
    QString m_terms;
    bool m_isPaid = false;
};

}  // namespace Engine
