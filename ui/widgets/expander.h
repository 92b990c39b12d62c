#pragma once
#include "engine/async/cancellation.h"
#include "engine/ui/input/button.h"
#include "engine/ui/motion/timeline.h"

namespace UI {

// A section that grows and shrinks at a tap; with a LayoutElement on its object, the group around it follows. A
// subclass says in expand() and collapse() what it shows, and starts expandTween() or collapseTween() there.
class Expander : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of sections that open")
    Q_PROPERTY(QSizeF initialSize MEMBER initialSize FINAL)
    Q_PROPERTY(QSizeF expandSize MEMBER expandSize FINAL)

public:
    struct InitData {
        QString TitleKey;
        QString Info;
        bool IsExpandable = false;
    };

    using Behaviour::Behaviour;

    virtual float ExpandDuration() const { return 0.1f; }
    void ToggleView();
    bool IsExpanded() const { return expanded; }
    // For work that is of use while the section is open.
    Engine::CancellationSource& CTS() { return cts; }

protected:
    virtual void collapse() = 0;
    virtual void expand() = 0;
    virtual void toggleExpanded(bool value) = 0;
    virtual Engine::Timeline collapseTween(Engine::Behaviour* rectangle);
    virtual Engine::Timeline expandTween(Engine::Behaviour* rectangle);

    void onCreated() override;
    void onEnabled() override;

    // Without a width they leave that to the group around it.
    QSizeF initialSize;
    QSizeF expandSize;
    std::vector<Engine::Ref<Engine::Behaviour>> spawned;  // what a subclass has put into the section

private:
    Engine::Timeline resize(Engine::Behaviour* rectangle, const QSizeF& size);

    Engine::CancellationSource cts{this};
    bool expanded = false;
};

// With one button that opens it and one that closes it.
class PairButtonExpander : public UI::Expander {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of sections that open")
    LAYOUT_PART(Engine::Button, expandButton)
    LAYOUT_PART(Engine::Button, collapseButton)

public:
    using Expander::Expander;
    void DisableInteraction();

protected:
    void toggleExpanded(bool value) override;
    void onEnabled() override;
    void onDisabled() override;
};

// With one button for both.
class SingleButtonExpander : public UI::Expander {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of sections that open")
    LAYOUT_PART(Engine::Button, expandButton)
    // Each is named after what a tap leads to: expandedImage shows while the section is closed.
    OPTIONAL_PART(Engine::Behaviour, expandedImage)
    OPTIONAL_PART(Engine::Behaviour, collapsedImage)

public:
    using Expander::Expander;
    void DisableInteraction();

protected:
    void toggleExpanded(bool value) override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void showImages(bool toExpand, bool toCollapse);
};

}  // namespace UI
