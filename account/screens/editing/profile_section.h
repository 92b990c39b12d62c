#pragma once
#include "engine/object/layout_part.h"
#include "ui/widgets/expander.h"

namespace Account {

// A card of the profile and registration screens that opens to the height of its content. Its look is FoldingCard.
class ProfileSection : public UI::SingleButtonExpander {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, content)  // shown while it is open

public:
    using SingleButtonExpander::SingleButtonExpander;

    Engine::Event<bool> OnToggled;  // true when it opens

    void Open();
    void Close();
    // Guests get no button to open it with.
    void Unlock(bool isGuest) { expandButton->setActive(!isGuest); }

protected:
    void expand() override;
    void collapse() override;
    void onCreated() override;
    void onEnabled() override;
    void onFrame(float frameTime) override;
    void onDisabled() override;

private:
    QSizeF openSize() const { return initialSize + QSizeF(0, content->height()); }
};

}  // namespace Account
