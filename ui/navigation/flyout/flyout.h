#pragma once
#include "engine/async/cancellation.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/motion/timeline.h"
#include "game/navigation/payload.h"

namespace UI {

enum class FlyoutState : int { Opened = 0, Closed = 1 };

// The range in which one upright anchor of the sheet can be dragged.
struct YAnchorPositions {
    double anchorLowestValue = 0;
    double anchorHighestValue = 0;
    double AnchorLowestValue() const { return anchorLowestValue; }
    double AnchorHighestValue() const { return anchorHighestValue; }
};

// Base of every flyout: a sheet that slides in from below the screen and out again. Features open them by
// ScreensController::EnqueueFlyout; the navigator keeps at most one of each identifier, and destroys it when it has
// closed. Overrides call their base first.
//
// Nothing completes inside Open() or Close(), even without animation. Once Close() was called the sheet closes,
// whatever state it was in, takes no press any more and reports it once; to the navigator it is gone from that call on.
//
// A layout puts a Sheet into it; then the parts below need no line:
//     BankFlyout { Sheet { VerticalGroup { ... } } }
class Flyout : public Engine::Canvas, public Engine::InteractionRules {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of flyouts")
    OPTIONAL_PART(Engine::Behaviour, safeArea)  // its height is the way of a drag; by default the flyout itself
    OPTIONAL_PART(Engine::Behaviour, swipeUI)   // what slides; by default the sheet in it
    OPTIONAL_PART(Engine::Behaviour, content)   // where a flyout puts what it makes; by default the sheet's
    // Lowest and highest place of the sheet's lower and upper end while it is dragged; 0 is the lower end of the
    // screen, 1 the upper.
    Q_PROPERTY(QPointF minAnchorPositions READ minRange WRITE setMinRange FINAL)
    Q_PROPERTY(QPointF maxAnchorPositions READ maxRange WRITE setMaxRange FINAL)

public:
    static constexpr float ANIMATION_TIME = 0.35f;

    explicit Flyout(QQuickItem* parent = nullptr);

    virtual int Identifier() const = 0;
    virtual void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation);
    // Asked for again while it is open.
    virtual void OnReopened(const Game::PayloadPtr& payload, int sortOrder);
    virtual void Open(float animationTime);
    virtual void Close(bool skipAnimation = false, float animationTime = ANIMATION_TIME);
    void OnBackButtonPress() { Close(false, ANIMATION_TIME); }

    // After the sheet has slid in or out. The flyout's own OnOpened and OnClosed come first.
    Engine::Event<Flyout*> OnOpenedHandler;
    Engine::Event<Flyout*> OnClosedHandler;

    Engine::Stream<FlyoutState> CurrentState() const { return m_state.stream(); }
    FlyoutState GetCurrentState() const { return m_state.value(); }
    bool IsClosing() const { return m_closing; }
    bool allowsInteraction() const override { return !m_closing; }
    // Open and at rest. From the moment it moves, what lies below it is seen again.
    Engine::Stream<bool> IsSettled() const { return m_settled.stream(); }

    const Game::PayloadPtr& PayloadData() const { return m_payload; }
    int SortOrder() const { return m_sortOrder; }
    void SetSortOrder(int sortOrder);
    Engine::CancellationSource& CTS() { return m_cts; }  // cancelled when it has closed
    Engine::Behaviour* SafeArea() const { return safeArea; }
    Engine::Behaviour* SwipeUI() const { return swipeUI; }
    Engine::Behaviour* Content() const { return content; }
    const YAnchorPositions& MinAnchorPos() const { return m_min; }
    const YAnchorPositions& MaxAnchorPos() const { return m_max; }

    // Moves the sheet's lower and upper end; what moved it before stops.
    void MoveAnchors(const QPointF& anchorMin, const QPointF& anchorMax, float duration,
                     std::function<void()> completed = {});

protected:
    virtual void onOpened();
    virtual void onClosed();
    void onCreated() override;

private:
    QPointF minRange() const { return {m_min.anchorLowestValue, m_min.anchorHighestValue}; }
    QPointF maxRange() const { return {m_max.anchorLowestValue, m_max.anchorHighestValue}; }
    void setMinRange(const QPointF& range) { m_min = {range.x(), range.y()}; }
    void setMaxRange(const QPointF& range) { m_max = {range.x(), range.y()}; }
    void arrived();
    void left();

    YAnchorPositions m_min{-1, 0};
    YAnchorPositions m_max{0, 1};
    Engine::Property<FlyoutState> m_state{FlyoutState::Closed};
    Engine::Property<bool> m_settled{false};
    Engine::CancellationSource m_cts;
    Game::PayloadPtr m_payload;
    int m_sortOrder = 0;
    bool m_begun = false;  // to slide in
    bool m_closing = false;
    bool m_reported = false;  // that it has closed
};

}  // namespace UI
