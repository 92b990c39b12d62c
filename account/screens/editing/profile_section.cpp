#include "account/screens/editing/profile_section.h"

#include "engine/ui/layout/layout_element.h"

namespace UI::Screens::Profile {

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
    if (!IsExpanded())
        ToggleView();
}

void ProfileSection::Close()
{
    if (IsExpanded())
        ToggleView();
}

void ProfileSection::Expand()
{
    content->setActive(true);
    OnToggled(true);
    expandSize = openSize();
    ExpandTween(this);
    setTicking(true);
}

void ProfileSection::Collapse()
{
    setTicking(false);
    content->setActive(false);
    CollapseTween(this);
    OnToggled(false);
}

// Content arrives late, and messages come and go.
void ProfileSection::onFrame(float frameTime)
{
    SingleButtonExpander::onFrame(frameTime);
    if (const QSizeF wanted = openSize(); wanted != expandSize) {
        expandSize = wanted;
        ExpandTween(this);
    }
}

}  // namespace UI::Screens::Profile
