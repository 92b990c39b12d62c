#include "engine/ui/input/paid_tap.h"

#include "engine/ui/input/control.h"

namespace Engine {
namespace {

using std::chrono::milliseconds;

constexpr milliseconds TIME_TO_SEE(700);  // with what a page takes to slide in
constexpr milliseconds PAUSE(500);
constexpr milliseconds PAUSE_FOR_NEWS(1000);
constexpr milliseconds MEANT(2500);  // whoever taps on for so long wants it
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
    const Clock::Nanoseconds now = Clock::instance().steady();
    if (priced && std::min(priced->termsAge(), now - m_uncoveredAt) < TIME_TO_SEE)
        return false;
    if (!isThere(position, distance))
        return true;
    const Clock::Nanoseconds pause = now - m_pressedAt, age = now - m_cameAt;
    if (m_cameAt.count() == 0)
        return !priced || pause >= PAUSE;
    return priced ? std::min(pause, age) >= PAUSE_FOR_NEWS || age >= MEANT : !m_isPaid || age >= PAUSE_FOR_NEWS;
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

void PaidTap::uncover(double secondsMore)
{
    const auto more = std::chrono::duration_cast<Clock::Nanoseconds>(std::chrono::duration<double>(secondsMore));
    m_uncoveredAt = std::max(m_uncoveredAt, Clock::instance().steady() + more);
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
