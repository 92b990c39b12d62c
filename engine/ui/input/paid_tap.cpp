#include "engine/ui/input/paid_tap.h"

#include "engine/ui/input/control.h"

namespace Engine {
namespace {

constexpr std::chrono::seconds TIME_TO_SEE(1);
constexpr std::chrono::milliseconds PAUSE(500);
constexpr std::chrono::seconds LONGEST_ANSWER(60);

QString termsOf(Behaviour* object)
{
    const auto* const control = object ? object->get<Control>() : nullptr;
    return control ? control->terms() : QString();
}

}  // namespace

void PaidTap::begin(const QPointF& position, Behaviour* clicked, const QString& terms)
{
    m_position = position;
    m_time = Clock::instance().steady();
    m_there = clicked;
    m_terms = terms;
    m_cameAt = {};
}

bool PaidTap::isWatched() const { return m_time.count() > 0 && Clock::instance().steady() - m_time < LONGEST_ANSWER; }

void PaidTap::look(Behaviour* there)
{
    if (m_there != there || m_terms != termsOf(there))
        m_cameAt = Clock::instance().steady();
    m_there = there;
    m_terms = termsOf(there);
}

bool PaidTap::mayClick(const QPointF& position, double distance)
{
    const QPointF way = position - m_position;
    if (!isWatched() || std::hypot(way.x(), way.y()) > distance) {
        m_time = {};
        return true;
    }
    const Clock::Nanoseconds now = Clock::instance().steady();
    const bool isSeen = m_cameAt.count() == 0 || (now - m_cameAt >= TIME_TO_SEE && now - m_refusedAt >= PAUSE);
    if (!isSeen)
        m_refusedAt = now;
    return isSeen;
}

}  // namespace Engine
