#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/text/label.h"

namespace Engine {

// A row of an open drop-down.
class DropdownRow : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, label)
    OPTIONAL_PART(Engine::Behaviour, mark)  // shown on the chosen one

public:
    using Button::Button;
    int index = -1;
};

// One of several texts, chosen from a list that a tap opens. However long the list is, only the rows that are seen
// exist.
class Dropdown : public Engine::Control, public ClickReceiver, public FocusReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList options READ options WRITE setOptions FINAL)
    Q_PROPERTY(int value READ value WRITE setValue FINAL)   // -1: nothing chosen
    Q_PROPERTY(int visibleRows MEMBER m_visibleRows FINAL)  // the list is no longer than this
    Q_PROPERTY(qreal gap MEMBER m_gap FINAL)                // between the field and its list
    LAYOUT_PART(Engine::Label, label)                       // the chosen text
    OPTIONAL_PART(Engine::Behaviour, placeholder)           // shown while nothing is chosen
    OPTIONAL_PART(Engine::Behaviour, arrow)                 // turns over while the list is open
    LAYOUT_PART(Engine::Behaviour, list)                    // a child, shown while it is open
    LAYOUT_PART(Engine::ScrollView, scroll)                 // in the list
    LAYOUT_TEMPLATE(row)                                    // a DropdownRow
    OPTIONAL_PART(Engine::Behaviour, keepsAbove)            // below the field; the list is short enough not to cover it

public:
    explicit Dropdown(QQuickItem* parent = nullptr) : Control(parent) {}

    // Only real changes, those made by code included.
    Event<int> onValueChanged;

    const QStringList& options() const { return m_options; }
    // The index stays when it exists among the new ones; otherwise nothing is chosen.
    void setOptions(const QStringList& options);
    int value() const { return m_value; }
    void setValue(int index) { change(index, true); }
    void setValueSilently(int index) { change(index, false); }
    // The chosen text, or none.
    QString chosen() const { return m_options.value(m_value); }

    bool isOpen() const { return m_open; }
    void open();
    void close();

    void onPointerClick(const PointerEvent& event) override;
    void onFocusLost() override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    void change(int index, bool tell);
    void showValue();
    void placeList();
    int rowsThatFit(double frame) const;
    bool addRow();
    void fillRows();
    void turnArrow(double degrees) const;

    QStringList m_options;
    std::vector<DropdownRow*> m_rows;
    qreal m_gap = 12;
    double m_rowHeight = 0;
    int m_visibleRows = 6;
    int m_value = -1;
    bool m_open = false;
};

}  // namespace Engine
