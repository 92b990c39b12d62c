/*
 * Counts a text from the number on view to a new amount, holding the current number in a shared
 * value that each step of the tween overwrites, so that a later change starts from what the player
 * sees.
 */
#include "ui/bars/counted_amount.h"

#include "engine/ui/motion/timeline.h"
#include "ui/text/extended_text.h"
#include "ui/text/string_utils.h"

namespace UI {

void CountedAmount::write(ExtendedText* text, const Engine::BigInteger& amount)
{
    text->setText(StringUtils::priceShortNotation(amount.toString(), QString()));
}

void CountedAmount::Show(ExtendedText* text, const Engine::BigInteger& amount)
{
    if (!text || (m_shown && m_target == amount))
        return;
    m_target = amount;
    if (!m_shown || !text->isLive()) {
        Engine::Tween::stop(text, Engine::Tween::Property::Other);
        m_shown = std::make_shared<Engine::BigInteger>(amount);
        return write(text, amount);
    }
    constexpr int STEPS = 1000;
    const Engine::BigInteger from = *m_shown;
    // Multiplying before dividing keeps the fraction: from 100 to 300 at part 0.25 gives 100 + 200
    // * 250 / 1000 = 150, and part 1 lands exactly on the amount.
    const auto step = [text, shown = m_shown, from, amount](double part) {
        *shown = from + (amount - from) * Engine::BigInteger(qRound(part * STEPS)) / Engine::BigInteger(STEPS);
        write(text, *shown);
    };
    Engine::Tween(text, Engine::Tween::Property::Other, SECONDS, [step] { return Engine::Tween::Step(step); }).start();
}

void CountedAmount::WriteAnew(ExtendedText* text) const
{
    if (m_shown)
        write(text, *m_shown);
}

}  // namespace UI
