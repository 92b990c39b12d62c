/*
 * Decides whether a press may click something with a price, or something that has just appeared
 * under a tapping finger. It keeps two records: since when each registered price could be seen, in
 * seconds of frames, and what has lain under the last accepted press, in real time. lookAround and
 * look refresh them each frame; mayClick judges by both, and press also stores the new press.
 */
#include "engine/ui/input/paid_tap.h"

#include "engine/ui/input/hit_test.h"

namespace Engine {
namespace {

using std::chrono::milliseconds;

constexpr double SECONDS_TO_SEE = 0.7;
constexpr double SECONDS_TO_FIND = 0.35;  // what has only moved, as with a list
constexpr double LOOKS_A_SECOND = 10;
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

PaidTap::Price* PaidTap::priceOf(const Control* control)
{
    const auto found = std::ranges::find(m_prices, control, [](const Price& price) { return price.control.get(); });
    return found == m_prices.end() ? nullptr : &*found;
}

void PaidTap::watchTerms(Control* control)
{
    if (Price* const price = priceOf(control))
        price->since = m_seconds;
    else
        m_prices.push_back({control, {}, m_seconds});
}

void PaidTap::lookAround(double frameTime)
{
    m_seconds += frameTime;
    // With 20 prices and frames of 1/60 second, 3.3 looks fall due; the fraction is carried over.
    m_looksDue += frameTime * LOOKS_A_SECOND * double(m_prices.size());
    for (; m_looksDue >= 1 && !m_prices.empty(); --m_looksDue) {
        // The first one becomes the last.
        std::ranges::rotate(m_prices, m_prices.begin() + 1);
        if (Price& price = m_prices.back(); price.control && !price.control->terms().isEmpty())
            lookAt(price);
        else
            m_prices.pop_back();
    }
}

void PaidTap::lookAt(Price& price) const
{
    const Behaviour* const object = price.control->object();
    const QPointF place = object->mapToScene(object->boundingRect().center());
    if (!object->isLive() || isHiddenAt(object, place))
        price.since = m_seconds;
    else if (!object->contains(object->mapFromScene(price.place)))
        price.since = std::max(price.since, m_seconds - SECONDS_TO_SEE + SECONDS_TO_FIND);
    else
        return;
    price.place = place;
}

bool PaidTap::isThere(const QPointF& position, double distance) const
{
    const QPointF way = position - m_position;
    return isWatched() && std::hypot(way.x(), way.y()) <= distance;
}

bool PaidTap::mayClick(const QPointF& position, double distance, Behaviour* clicked)
{
    const Control* const priced = pricedControl(clicked);
    if (Price* const price = priced ? priceOf(priced) : nullptr) {
        lookAt(*price);
        if (m_seconds - price->since < SECONDS_TO_SEE)
            return false;
    }
    if (!isThere(position, distance))
        return true;
    const Clock::Nanoseconds now = Clock::instance().steady();
    const Clock::Nanoseconds pause = now - m_pressedAt, age = now - m_cameAt;
    // Nothing has changed there since the press: only a price has to wait, for half a second.
    if (m_cameAt.count() == 0)
        return !priced || pause >= PAUSE;
    if (!priced)
        return !m_isPaid || age >= PAUSE_FOR_NEWS;
    // Tapping every 0.3 seconds keeps the pause short, so a new price is refused until it has been
    // there for 2.5 seconds, and then taken only on the object clicked before.
    return std::min(pause, age) >= PAUSE_FOR_NEWS || (age >= MEANT && clicked == m_clicked);
}

bool PaidTap::press(const QPointF& position, double distance, Behaviour* clicked)
{
    const bool may = mayClick(position, distance, clicked);
    // Worked out before the time and place of the last press are overwritten.
    const bool goesOn = isThere(position, distance);
    // Set for refused presses too, so tapping on does not count as a pause.
    m_pressedAt = Clock::instance().steady();
    if (!may)
        return false;
    m_isPaid = m_isPaid && goesOn;
    m_position = position;
    m_cameAt = {};
    m_clicked = m_there = clicked;
    m_terms = termsOf(clicked);
    return true;
}

bool PaidTap::isWatched() const
{
    return m_pressedAt.count() > 0
           && Clock::instance().steady() - m_pressedAt < (m_isPaid ? LONGEST_ANSWER : LONGEST_HOLD);
}

void PaidTap::look(Behaviour* there)
{
    if (m_there != there || m_terms != termsOf(there))
        m_cameAt = Clock::instance().steady();
    m_there = there;
    m_terms = termsOf(there);
}

}  // namespace Engine
