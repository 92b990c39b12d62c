#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/outer_drag.h"

namespace Engine {

// A value between two limits. Below the minimum it becomes the minimum, else above the maximum the maximum, also while
// the minimum is the larger. Only real changes are told, those made by code or by a moved limit included. A drag that
// begins across the slider's direction belongs to the scroll view around it.
class Slider : public Engine::Control, public ClickReceiver, public DragReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double minimum READ minimum WRITE setMinimum FINAL)
    Q_PROPERTY(double maximum READ maximum WRITE setMaximum FINAL)
    Q_PROPERTY(double value READ value WRITE setValue FINAL)
    Q_PROPERTY(bool wholeNumbers READ isWhole WRITE setWhole FINAL)
    // The way that the handle's middle can go. By default the slider itself.
    OPTIONAL_PART(Engine::Behaviour, track)
    OPTIONAL_PART(Engine::Behaviour, fill)    // a child of the track, as long as the value is high
    OPTIONAL_PART(Engine::Behaviour, handle)  // a child of the track

public:
    using Control::Control;

    Event<double> onValueChanged;

    double minimum() const { return m_minimum; }
    void setMinimum(double minimum);
    double maximum() const { return m_maximum; }
    void setMaximum(double maximum);
    double value() const { return m_value; }
    void setValue(double value) { change(value, true); }
    void setValueSilently(double value) { change(value, false); }
    bool isWhole() const { return m_whole; }
    void setWhole(bool whole);
    // 0 at the minimum, 1 at the maximum.
    double normalizedValue() const;
    void setNormalizedValue(double part);

    void onPointerClick(const PointerEvent& event) override;
    void onPossibleDrag(const PointerEvent& event) override;
    void onBeginDrag(const PointerEvent& event) override;
    void onDrag(const PointerEvent& event) override;
    void onEndDrag(const PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;
    // A layout gives limits and value in any order.
    void classBegin() override;
    void componentComplete() override;

private:
    double clamped(double value) const;
    void change(double value, bool tell);
    void showValue();
    double partAt(const QPointF& screen) const;
    Behaviour* way() const { return track ? track : object(); }

    double m_minimum = 0;
    double m_maximum = 1;
    double m_value = 0;
    bool m_whole = false;
    bool m_reading = false;
    double m_grip = 0;  // where the finger holds the handle, in parts of the track
    OuterDrag m_outer;
};

}  // namespace Engine
