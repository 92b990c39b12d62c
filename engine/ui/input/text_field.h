#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/text_filter.h"
#include "engine/ui/text/label.h"

namespace Engine {

class Image;

// One line that the player can edit. A tap opens it, and the next press elsewhere, the enter or the back key closes it.
class TextField : public Engine::Control, public ClickReceiver, public FocusReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text READ text WRITE setText FINAL)
    Q_PROPERTY(int characterLimit READ characterLimit WRITE setCharacterLimit FINAL)  // UTF-16 units; 0: none
    // Which keyboard a phone shows. Digits and Decimal also refuse everything else, and turn the digits of other
    // scripts into 0 to 9.
    Q_PROPERTY(Keyboard keyboard READ keyboard WRITE setKeyboard FINAL)
    // Where the text stands. Its font, size, colour and place are those of the typed text too.
    LAYOUT_PART(Engine::Label, label)
    OPTIONAL_PART(Engine::Behaviour, placeholder)  // shown while the text is empty
    OPTIONAL_PART(Engine::Behaviour, focusMark)    // shown while the field is open
    OPTIONAL_PART(Engine::LiveTextFilter, liveFilter)
    OPTIONAL_PART(Engine::PostTextFilter, postFilter)

public:
    enum Keyboard { Text, Name, Digits, Decimal, Email, Address, Password };
    Q_ENUM(Keyboard)

    explicit TextField(QQuickItem* parent = nullptr) : Control(parent) {}

    Event<const QString&> onValueChanged;  // every real change, by code included
    Event<const QString&> onTyped;         // only what the player typed; after onValueChanged
    Event<const QString&> onEndEdit;       // the field closes

    QString text() const { return m_text; }
    void setText(const QString& text) { change(text, true); }
    void setTextSilently(const QString& text) { change(text, false); }
    int characterLimit() const { return m_limit; }
    void setCharacterLimit(int limit);
    Keyboard keyboard() const { return m_keyboard; }
    void setKeyboard(Keyboard keyboard);

    bool isEditing() const { return m_editing; }
    void edit();
    void endEditing();
    // As if the keyboard had sent it, at the caret. For scripts and tests.
    void type(const QString& text);
    // Characters from the left.
    int caret() const;
    void setCaret(int position);

    void onPointerClick(const PointerEvent& event) override;
    void onFocusLost() override;

protected:
    void onCreated() override;
    void onDisabled() override;
    void onLateFrame(float frameTime) override;

private:
    void change(const QString& text, bool tell);
    void takeTyped();
    void configure();
    void showText();
    void showCaret();
    // Where the filtered text begins in the label, and the caret in it nearest to a place.
    double beginOf(const QString& shown) const;
    int caretAt(const QString& shown, double x) const;

private Q_SLOTS:
    void nativeEdited();
    void nativeAccepted();

private:
    QQuickItem* m_native = nullptr;
    Image* m_caret = nullptr;  // for filtered text; the native line has its own
    QString m_text;
    int m_limit = 0;
    int m_caretShown = -1;
    double m_blink = 0;
    Keyboard m_keyboard = Text;
    bool m_editing = false;
};

}  // namespace Engine
