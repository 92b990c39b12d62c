/*
 * Sizes and moves cards: one class scales content to its room, one lays cards out in centred rows,
 * one turns an object while it is enabled, and a function adds a trembling to a timeline.
 */
#include "rewards/cards/card_layout.h"

#include "engine/ui/motion/rotation_shake.h"

namespace Rewards {

void ScaledToFit::onCreated()
{
    Behaviour::onCreated();
    fit();
}

void ScaledToFit::geometryChange(const QRectF& now, const QRectF& before)
{
    Behaviour::geometryChange(now, before);
    fit();
}

void ScaledToFit::fit()
{
    // Content without a size is skipped, as it would mean dividing by zero. Content of 300 by 400
    // in a room of 150 by 300 gets min(0.5, 0.75) = 0.5.
    if (content && !content->sizeDelta().isEmpty())
        content->setScale(
            std::max(0.0, std::min(width() / content->sizeDelta().width(), height() / content->sizeDelta().height())));
}

void CardRows::arrange(Engine::Axis axis) const
{
    constexpr qreal GAP = 48;  // the light around a card ends before the next one
    constexpr qreal HEIGHT_BY_WIDTH = 4.0 / 3;

    const std::vector<Behaviour*> cards = members();
    const int count = int(cards.size());
    if (count == 0)
        return;
    // Both axes are measured whichever one is being arranged, so that both passes arrive at the
    // same rows and card width.
    const QSizeF space(room(Engine::Axis::Horizontal), room(Engine::Axis::Vertical));

    // The fewest rows that give the largest cards.
    int rows = 1;
    qreal cardWidth = 0;
    for (int tried = 1; tried <= count; ++tried) {
        const int across = (count + tried - 1) / tried;
        // A line of n cards has n - 1 gaps, hence the added GAP. For 5 cards in 1000 by 900, one
        // row allows a width of 161.6, two rows 300 (the widest) and three rows 201, so two rows
        // win.
        const qreal fitting = std::min({widestCard, (space.width() + GAP) / across - GAP,
                                        ((space.height() + GAP) / tried - GAP) / HEIGHT_BY_WIDTH});
        // Strictly greater, so that a tie keeps the fewer rows.
        if (fitting > cardWidth) {
            cardWidth = fitting;
            rows = tried;
        }
    }

    const int columns = (count + rows - 1) / rows;
    const bool isAcross = axis == Engine::Axis::Horizontal;
    const qreal length = isAcross ? cardWidth : cardWidth * HEIGHT_BY_WIDTH;
    for (int i = 0; i < count; ++i) {
        const int row = i / columns;
        // The last row may be short and is centred by its own count: 5 cards in 3 columns leave 2
        // there.
        const int inLine = isAcross ? std::min(columns, count - row * columns) : rows;
        const qreal first = begin(axis) + (room(axis) - inLine * (length + GAP) + GAP) / 2;
        place(cards[std::size_t(i)], axis, first + (isAcross ? i % columns : row) * (length + GAP), length);
    }
}

void Spinning::onEnabled()
{
    Behaviour::onEnabled();
    turning = Engine::Timeline(this);
    turning.append(Engine::Tween::rotationBy(object(), 360, secondsATurn).ease(Engine::Ease::Linear))
        .loops(Engine::Timeline::Endless)
        .play();
}

void Spinning::onDisabled()
{
    // The timeline is endless, so it has to be stopped here; onEnabled builds a new one.
    turning.kill();
    Behaviour::onDisabled();
}

Engine::Timeline& appendTrembling(Engine::Timeline& timeline, Engine::Behaviour* content, double seconds)
{
    // The shift and the rotation are joined to run together, at full strength to the end.
    return timeline.append(Engine::Tween::shake(content, seconds, {.strength = {3, 3}, .fadeOut = false}))
        .join(Engine::shakeRotation(content, seconds, {.strength = 3, .fadeOut = false}));
}

}  // namespace Rewards
