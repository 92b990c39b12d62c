#include "engine/ui/input/paid_tap.h"

#include "engine/ui/input/control.h"

namespace Engine {
namespace {

using std::chrono::milliseconds;

constexpr milliseconds TIME_TO_SEE(700);  // with what a page takes to slide in
constexpr milliseconds PAUSE(500);
constexpr milliseconds PAUSE_FOR_NEWS(1000);
constexpr std::chrono::seconds LONGEST_ANSWER(60);
constexpr std::chrono::seconds LONGEST_HOLD(10);

const Control* pricedControl(Behaviour* object)
{
    const auto* const control = object ? object->get<Control>() : nullptr;
    return control && !control->terms().isEmpty() ? control : nullptr;
}

QString termsOf(Behaviour* object)
{
    const Control* const control = pricedControl(object);
    return control ? control->terms() : QString();
}

}  // namespace

bool PaidTap::isThere(const QPointF& position, double distance) const
{
    const QPointF way = position - m_position;
    return isWatched() && std::hypot(way.x(), way.y()) <= distance;
}

bool PaidTap::mayClick(const QPointF& position, double distance, Behaviour* clicked) const
{
    const Control* const priced = pricedControl(clicked);
    if (priced && priced->termsAge() < TIME_TO_SEE)
        return false;
    if (!isThere(position, distance))
        return true;
    const Clock::Nanoseconds now = Clock::instance().steady();
    const Clock::Nanoseconds pause = now - m_pressedAt;
    if (m_cameAt.count() == 0)
        return !priced || pause >= PAUSE;
    return priced ? std::min(pause, now - m_cameAt) >= PAUSE_FOR_NEWS : !m_isPaid || now - m_cameAt >= PAUSE_FOR_NEWS;
}

bool PaidTap::press(const QPointF& position, double distance, Behaviour* clicked)
{
    const bool may = mayClick(position, distance, clicked);
    m_pressedAt = Clock::instance().steady();
    if (!may)
        return false;
    m_isPaid = m_isPaid && isThere(position, distance);
    m_position = position;
    m_watchedSince = m_pressedAt;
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
