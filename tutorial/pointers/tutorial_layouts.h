#pragma once
#include "engine/async/task.h"
#include "engine/ui/input/button.h"
#include "engine/ui/look/panel.h"
#include "tutorial/steps/tutorial_layout_base.h"

// Hints over the real screens. The touch that ends one also works the control that it points at.
namespace Tutorial {

// Reports every frame in which the screen is touched.
class TutorialInputChecker : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    Engine::Event<> OnClicked;

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;
};

// Ends with any touch, once the player has had a moment to see it.
class TouchLayout : public Tutorial::TutorialLayoutBase {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")
    LAYOUT_PART(Tutorial::TutorialInputChecker, checker)
    OPTIONAL_PART(Engine::Button, skipButton)
    Q_PROPERTY(double enableTimer MEMBER enableTimer FINAL)

public:
    using TutorialLayoutBase::TutorialLayoutBase;

protected:
    void onCreated() override;
    void onEnabled() override;
    virtual Engine::Task<> updateClicker();

private:
    void positiveClicked();

    double enableTimer = 1;
};

// Only a text; without a touch it ends by itself.
class TutorialLayout : public Tutorial::TouchLayout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double disableTimer MEMBER disableTimer FINAL)

public:
    using TouchLayout::TouchLayout;

protected:
    Engine::Task<> updateClicker() override;

private:
    double disableTimer = 9;
};

// Points at a named control and follows it, so that it may still be loading or sliding in. The navigation bar counts as
// a part of the screens and flyouts that show it. When the control goes for good, as that of works which have ended, so
// does the hint.
class PointingLayout : public Tutorial::TouchLayout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")
    Q_PROPERTY(ScreenType type MEMBER type FINAL)
    Q_PROPERTY(QString buttonName MEMBER buttonName FINAL)
    // The text, which keeps below the control, or above it where there is no room. Hidden while there is no control, as
    // over a list that is still empty.
    LAYOUT_PART(Engine::Behaviour, bubble)

public:
    enum ScreenType { None, Default, Popup, Flyout };
    Q_ENUM(ScreenType)
    using TouchLayout::TouchLayout;

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;
    virtual Engine::Behaviour* findTarget() const;
    // In this object's units, from its middle; nothing while there is no target.
    virtual void pointAt(const std::optional<QRectF>& area) = 0;

private:
    ScreenType type = Default;
    QString buttonName;
    Engine::Ref<Engine::Behaviour> target;
    std::optional<float> secondsSinceTarget;
};

// A frame around the control.
class TutorialIndicatorLayout : public Tutorial::PointingLayout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, indicator)
    // A hollow panel whose border dims the rest. Its radius is written as that of the hole.
    LAYOUT_PART(Engine::Panel, shade)

public:
    using PointingLayout::PointingLayout;

protected:
    void onCreated() override;
    void pointAt(const std::optional<QRectF>& area) override;
};

// A hand on the control.
class TutorialAgentMarkerLayout : public Tutorial::PointingLayout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, handTransform)

public:
    using PointingLayout::PointingLayout;

protected:
    void pointAt(const std::optional<QRectF>& area) override;
};

// A hand on the map's chest; without one in sight, on the control.
class TutorialChestMarkerLayout : public Tutorial::TutorialAgentMarkerLayout {
    Q_OBJECT
    QML_ELEMENT

public:
    using TutorialAgentMarkerLayout::TutorialAgentMarkerLayout;

protected:
    Engine::Behaviour* findTarget() const override;
};

}  // namespace Tutorial
