/*
 * Folds a card open and shut around its content. Open and Close go through ToggleView, while
 * expand and collapse switch the content, run the tweens and tell listeners. While open, each
 * frame compares the wanted height with the one last aimed at.
 */
#include "account/screens/editing/profile_section.h"

#include "engine/ui/layout/layout_element.h"

namespace Account {

void ProfileSection::onCreated()
{
    SingleButtonExpander::onCreated();
    initialSize = QSizeF(0, get<Engine::LayoutElement>()->preferredHeight());
    content->setActive(false);
}

void ProfileSection::onEnabled()
{
    SingleButtonExpander::onEnabled();
    // It may have been hidden before it had shrunk.
    setSizeDelta(initialSize);
    get<Engine::LayoutElement>()->setPreferredHeight(initialSize.height());
}

void ProfileSection::onDisabled()
{
    SingleButtonExpander::onDisabled();
    Close();
}

void ProfileSection::Open()
{
    // ToggleView flips the state, so without this check a second Open would close the card.
    if (!IsExpanded())
        ToggleView();
}

void ProfileSection::Close()
{
    if (IsExpanded())
        ToggleView();
}

void ProfileSection::expand()
{
    content->setActive(true);
    OnToggled(true);
    expandSize = openSize();
    expandTween(this);
    setTicking(true);
}

void ProfileSection::collapse()
{
    setTicking(false);
    content->setActive(false);
    collapseTween(this);
    OnToggled(false);
}

// Content arrives late, and messages come and go.
void ProfileSection::onFrame(float frameTime)
{
    SingleButtonExpander::onFrame(frameTime);
    // With a closed height of 80, content growing from 200 to 240 moves the goal from 280 to 320
    // and starts the tween again.
    if (const QSizeF wanted = openSize(); wanted != expandSize) {
        expandSize = wanted;
        expandTween(this);
    }
}

}  // namespace Account
