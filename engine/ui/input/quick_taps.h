#pragma once
#include "engine/async/clock.h"
#include "engine/object/behaviour.h"

#include <QPointF>

#include <vector>

namespace Engine {

// Counts quick taps at one place, and keeps the later ones from what came under the finger only through the earlier: a
// page that has opened there, or the one behind a sheet that closes. What was already there may be tapped as quickly as
// one likes. What has a price is left to PaidTap.
class QuickTaps {
public:
    struct Press {
        Clock::Nanoseconds time{0};
        QPointF position;
        int pointer = 0;
    };

    // How many in a row this one makes, within a distance of each other.
    int count(const Press& press, double distance);
    // That press has become something else than a tap.
    void breakOff(int pointer)
    {
        if (m_last.pointer == pointer)
            m_count = 0;
    }
    const Press& last() const { return m_last; }

    // Whether the press that was counted last may click this.
    bool mayClick(Behaviour* clicked) const;
    // What it could have clicked there, for the next one.
    void remember(Behaviour* clicked, double distance);

private:
    struct Neighbour {
        Ref<Behaviour> object;
        QPointF middle;
    };
    Press m_last;
    int m_count = 0;
    Ref<Behaviour> m_clicked;
    std::vector<Neighbour> m_neighbours;
};

}  // namespace Engine
