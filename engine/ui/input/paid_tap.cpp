#include "engine/ui/input/paid_tap.h"

#include "engine/ui/input/control.h"

namespace Engine {
namespace {

constexpr std::chrono::milliseconds PAUSE(500);
constexpr std::chrono::milliseconds PAUSE_AFTER_PAYING(1000);
constexpr std::chrono::seconds LONGEST_ANSWER(60);
constexpr std::chrono::seconds LONGEST_HOLD(10);

QString termsOf(Behaviour* object)
{
    const auto* const control = object ? object->get<Control>() : nullptr;
    return control ? control->terms() : QString();
}

}  // namespace

bool PaidTap::mayClick(const QPointF& position, double distance, Behaviour* clicked)
{
    const Clock::Nanoseconds now = Clock::instance().steady();
    const Clock::Nanoseconds pause = now - std::exchange(m_pressedAt, now);
    const QPointF way = position - m_position;
    const bool isThere = isWatched() && std::hypot(way.x(), way.y()) <= distance;
    const bool isSeen =
        pause >= PAUSE && (m_cameAt.count() == 0 || now - m_cameAt >= (m_isPaid ? PAUSE_AFTER_PAYING : PAUSE));
    if (isThere && !isSeen && (m_isPaid || !termsOf(clicked).isEmpty()))
        return false;
    m_isPaid = m_isPaid && isThere;
    m_position = position;
    m_watchedSince = now;
    m_cameAt = {};
    m_there = clicked;
    m_terms = termsOf(clicked);
    return true;
}

bool PaidTap::isWatched() const
{
    return m_watchedSince.count() > 0
           && Clock::instance().steady() - m_watchedSince < (m_isPaid ? LONGEST_ANSWER : LONGEST_HOLD);
}

void PaidTap::look(Behaviour* there)
{
    if (m_there != there || m_terms != termsOf(there))
        m_cameAt = Clock::instance().steady();
    m_there = there;
    m_terms = termsOf(there);
}

}  // namespace Engine
