/*
 * Edits a line of text through a native QML item inside the label, while m_text holds the value
 * that counts. Typing changes the native line first; a posted takeTyped() then copies it to
 * m_text, shows it and tells it. Text set by code goes the other way, through change(). showText()
 * decides whether the native line or the label is seen: with a live filter the label shows the
 * filtered text, and showCaret() draws a caret on it. edit() opens the field and takes the focus,
 * and onFocusLost() does the closing.
 */
#include "engine/ui/input/text_field.h"

#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/ui/look/image.h"
#include "engine/ui/text/fonts.h"
#include "engine/ui/text/markup.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QValidator>

namespace Engine {
namespace {

constexpr double BLINK_SECONDS = 0.53;

// Digits of all scripts, turned into 0 to 9 as they are typed. What else comes is not taken, and changes nothing.
class NumberValidator : public QValidator {
public:
    NumberValidator(bool isDecimal, QObject* parent) : QValidator(parent), m_separators(isDecimal ? 1 : 0) {}
    State validate(QString& input, int&) const override
    {
        // Point and comma share one count: 1.5 passes as a decimal, a second separator does not,
        // and with digits only the first one already fails. An empty text passes, so the field can
        // be cleared.
        int separators = 0;
        for (QChar& letter : input) {
            if (letter.isDigit())
                letter = QChar(u'0' + letter.digitValue());
            else if ((letter != u'.' && letter != u',') || ++separators > m_separators)
                return Invalid;
        }
        return Acceptable;
    }

private:
    const int m_separators;
};

QQuickItem* makeNativeLine(QQuickItem* parent)
{
    QQmlEngine* const engine = Scene::instance().qmlEngine();
    // One component serves all the fields. It belongs to the engine, and the pointer turns null
    // when it goes, so it is loaded anew when needed.
    static QPointer<QQmlComponent> component;
    if (!component) {
        component = new QQmlComponent(engine, QUrl(QStringLiteral("qrc:/qt/qml/Engine/Ui/NativeTextLine.qml")),
                                      QQmlComponent::PreferSynchronous, engine);
    }
    auto* const line = qobject_cast<QQuickItem*>(component->create());
    // The field then has no native line and cannot be opened, but still keeps its text.
    if (!line) {
        qCritical("Text cannot be edited: %s", qPrintable(component->errorString()));
        return nullptr;
    }
    // The parent is to delete the line, not the garbage collector of QML. setParent() decides how
    // long it lives, setParentItem() where it is drawn.
    QQmlEngine::setObjectOwnership(line, QQmlEngine::CppOwnership);
    line->setParent(parent);
    line->setParentItem(parent);
    return line;
}

// Letters of other scripts and emoji stand higher than the label's own: the line may use the field's whole height.
void fitLine(QQuickItem* line, const Behaviour* label, const Behaviour* field)
{
    // A field 100 high around a label of 60 gives a room of 20: the line begins 20 above the label
    // and is 100 high.
    const double room = std::max(0.0, (field->height() - label->height()) / 2);
    line->setY(-room);
    line->setSize(QSizeF(label->width(), label->height() + 2 * room));
}

Qt::InputMethodHints hintsOf(TextField::Keyboard keyboard)
{
    switch (keyboard) {
    case TextField::Text:
        return Qt::ImhNone;
    case TextField::Name:
        return Qt::ImhNoPredictiveText;
    case TextField::Digits:
        return Qt::ImhDigitsOnly;
    case TextField::Decimal:
        return Qt::ImhFormattedNumbersOnly;
    case TextField::Email:
        return Qt::ImhEmailCharactersOnly | Qt::ImhNoAutoUppercase;
    case TextField::Address:
        return Qt::ImhUrlCharactersOnly | Qt::ImhNoAutoUppercase;
    case TextField::Password:
        return Qt::ImhHiddenText | Qt::ImhNoPredictiveText | Qt::ImhNoAutoUppercase;
    }
    return Qt::ImhNone;
}

}  // namespace

void TextField::onCreated()
{
    Control::onCreated();
    if (focusMark)
        focusMark->setActive(false);
    if (!label)
        return;
    m_native = makeNativeLine(label);
    if (!m_native)
        return;
    // The line is known here only as a QQuickItem, so these signals have to be connected by name.
    connect(m_native, SIGNAL(textEdited()), this, SLOT(nativeEdited()));
    connect(m_native, SIGNAL(accepted()), this, SLOT(nativeAccepted()));
    connect(label, &Behaviour::rectChanged, this, [this] { fitLine(m_native, label, object()); });
    // With m_native set, showText() uses m_caret without a test, so the caret must exist before
    // the first call.
    m_caret = new Image(label);
    m_caret->setCatchesPointers(false);
    m_caret->setColor(QColor(0x1F, 0xA9, 0x71));
    m_caret->setActive(false);
    Scene::instance().add(m_caret, label);
    // Text, limit and keyboard set earlier were only stored, as there was no native line; they are
    // handed over now.
    configure();
    m_native->setProperty("text", m_text);
    showText();
}

void TextField::configure()
{
    if (!m_native)
        return;
    // A limit of 0 or less means none.
    m_native->setProperty("maximumLength", m_limit > 0 ? m_limit : 32767);
    m_native->setProperty("inputMethodHints", int(hintsOf(m_keyboard)));
    m_native->setProperty("echoMode", m_keyboard == Password ? 2 : 0);
    // Looked up before the new validator is made, which is a child of the line too and could be
    // found instead. It is deleted only after the property has changed, so the line never holds a
    // deleted one.
    auto* const old = m_native->findChild<QValidator*>();
    QValidator* allowed = nullptr;
    if (m_keyboard == Digits || m_keyboard == Decimal)
        allowed = new NumberValidator(m_keyboard == Decimal, m_native);
    m_native->setProperty("validator", QVariant::fromValue(allowed));
    delete old;
}

void TextField::setCharacterLimit(int limit)
{
    m_limit = limit;
    configure();
}

void TextField::setKeyboard(Keyboard keyboard)
{
    m_keyboard = keyboard;
    configure();
}

// --- The text

void TextField::change(const QString& text, bool tell)
{
    const QString now = m_limit > 0 ? text.left(m_limit) : text;
    if (now == m_text)
        return;
    // Stored before the native line is set, so that a takeTyped() that follows finds the same text
    // and tells nothing twice.
    m_text = now;
    if (m_native)
        m_native->setProperty("text", now);
    showText();
    if (tell)
        onValueChanged.raise(now);
}

void TextField::nativeEdited()
{
    // What happens between frames waits for the next one, in its order.
    Input::instance().post(guard(this, [this] { takeTyped(); }));
}

void TextField::takeTyped()
{
    // Read when the posted call runs, not when the letter comes: several edits in between are told
    // once, and the later calls find nothing new.
    const QString typed = m_native->property("text").toString();
    if (typed == m_text || isDestroyed())
        return;
    m_text = typed;
    showText();
    onValueChanged.raise(typed);
    onTyped.raise(typed);
}

void TextField::nativeAccepted()
{
    Input::instance().post(guard(this, [this] { endEditing(); }));
}

void TextField::type(const QString& text)
{
    if (!m_native || !isUsable())
        return;
    for (const QChar letter : text) {
        // The letters go as key presses to the native line, so they meet its validator and its
        // limit as those of a keyboard do.
        const int key = letter == QLatin1Char('\b')   ? int(Qt::Key_Backspace)
                        : letter == QLatin1Char('\n') ? int(Qt::Key_Return)
                                                      : 0;
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier, QString(letter));
        QCoreApplication::sendEvent(m_native, &press);
    }
}

int TextField::caret() const { return m_native ? m_native->property("cursorPosition").toInt() : 0; }

void TextField::setCaret(int position)
{
    if (m_native)
        m_native->setProperty("cursorPosition", std::clamp(position, 0, int(m_text.size())));
}

// --- Opening and closing

void TextField::onPointerClick(const PointerEvent& event)
{
    if (!isUsable() || !m_native)
        return;
    // Has to be asked before edit(), which sets m_editing.
    const bool wasOpen = m_editing;
    edit();
    // What is typed into a price replaces it, until a second tap says where it belongs.
    if (liveFilter && !wasOpen) {
        QMetaObject::invokeMethod(m_native, "selectAll");
        return;
    }
    const QPointF place = label->fromScreen(event.position);
    // From the pivot with y upward to the label's upper left corner with y downward: with the
    // origin at (100, 20), a place of (30, 5) becomes (130, 15).
    const QPointF local(place.x() + label->transformOriginPoint().x(), label->transformOriginPoint().y() - place.y());
    if (liveFilter) {
        const QString shown = label->text();
        // Two steps: caretAt() finds the index in the shown text, tags included, and the filter
        // turns it into one in m_text.
        setCaret(liveFilter->determineCaret(m_text, shown, caretAt(shown, local.x() - beginOf(shown))));
        return;
    }
    // From a press and a release the native line places its caret itself. Selecting comes after
    // that, since selectWord goes by the caret.
    for (const QEvent::Type type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
        QMouseEvent mouse(type, local, m_native->mapToScene(local), Qt::LeftButton,
                          type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton, Qt::NoModifier);
        QCoreApplication::sendEvent(m_native, &mouse);
    }
    if (event.tapCount > 1)
        QMetaObject::invokeMethod(m_native, event.tapCount == 2 ? "selectWord" : "selectAll");
}

void TextField::edit()
{
    if (!m_native || !isLive())
        return;
    // The steps of opening run once, however often an open field is tapped. m_editing is true
    // before showText(), which chooses by it what is seen.
    if (!std::exchange(m_editing, true)) {
        Input::instance().setFocus(object());
        // Frames are needed only for the caret that is drawn here, and that one exists for a live
        // filter.
        setTicking(liveFilter != nullptr);
        m_native->forceActiveFocus();
        showText();
    }
    // Also for an open field, whose keyboard the player may have put away.
    QGuiApplication::inputMethod()->show();
}

void TextField::endEditing()
{
    if (m_editing)
        Input::instance().setFocus(nullptr);
}

void TextField::onFocusLost()
{
    // onDisabled() can lead here twice, through endEditing() and directly; the flag lets the
    // closing happen once.
    if (!std::exchange(m_editing, false))
        return;
    setTicking(false);
    // A word that is still being composed belongs to the text.
    QGuiApplication::inputMethod()->commit();
    m_native->setFocus(false);
    QGuiApplication::inputMethod()->hide();
    // Taken at once, not by the posted call, so that the last change is told before onEndEdit,
    // which then carries the final text.
    takeTyped();
    showText();
    onEndEdit.raise(m_text);
}

void TextField::onDisabled()
{
    Control::onDisabled();
    endEditing();
    // One that is being destroyed is no longer found as the focus, but the phone's keyboard must go.
    onFocusLost();
}

// --- What is seen

void TextField::showText()
{
    if (!m_native)
        return;
    QString shown = m_text;
    bool filtered = false;
    // The live filter works while editing, but also in a closed field that has no postFilter.
    if (m_editing || !postFilter) {
        if (liveFilter) {
            shown = liveFilter->processText(m_text, caret());
            filtered = true;
        }
    } else {
        filtered = postFilter->processText(m_text, shown);
        // Whatever the filter may have written before it declined is dropped.
        if (!filtered)
            shown = m_text;
    }
    // A password that no filter has replaced stays in the native line even when the field is
    // closed, because the label would show its letters.
    const bool native = (m_editing && !liveFilter) || (m_keyboard == Password && !filtered);
    fitLine(m_native, label, object());
    // Transparent, not invisible: a Qt Quick item that is not visible cannot keep the active
    // focus, and typing would end.
    m_native->setOpacity(native ? 1 : 0);
    QFont font = Fonts::font(int(label->fontSize()), label->weight(), label->isItalic(), label->font());
    // Before the system's own choice, which may draw half of an emoji as a letter.
    font.setFamilies(font.families() << Fonts::emojiFamily());
    m_native->setProperty("font", font);
    m_native->setProperty("color", label->color());
    m_native->setProperty("horizontalAlignment", label->align() == Label::Center  ? int(Qt::AlignHCenter)
                                                 : label->align() == Label::Right ? int(Qt::AlignRight)
                                                                                  : int(Qt::AlignLeft));
    // A label that draws emoji does so by tags; all else in it stands for itself.
    const bool isMarkup = filtered || label->hasEmojiTags();
    label->setMarkup(isMarkup);
    label->setWrap(false);
    label->setText(native ? QString() : isMarkup && !filtered ? Markup::plain(shown) : shown);
    // A filter can show something for an empty text; the placeholder would then lie over it.
    if (placeholder)
        placeholder->setActive(m_text.isEmpty() && (native || shown.isEmpty()));
    if (focusMark)
        focusMark->setActive(m_editing);
    // Makes showCaret() place the caret anew even at the same index, since the text before it may
    // have another width now.
    m_caretShown = -1;
    m_caret->setActive(m_editing && liveFilter);
}

double TextField::beginOf(const QString& shown) const
{
    // In a label 200 wide, a text of 80 begins at 60 when centred and at 120 when aligned right.
    const double rest = label->width() - label->preferredSizeOf(shown).width();
    return label->align() == Label::Center ? rest / 2 : label->align() == Label::Right ? rest : 0;
}

int TextField::caretAt(const QString& shown, double x) const
{
    int nearest = 0;
    double distance = std::numeric_limits<double>::max();
    // Measures the text up to each possible caret. In <b>12</b> only 0, 3, 4, 5 and 9 are tried,
    // the others lie inside a tag; of equally near ones the first is kept. At 0 the search would
    // start from -1, which means the end of the text, hence the test for i > 0.
    for (int i = 0; i <= shown.size(); ++i) {
        // Inside a tag the text ends with an unfinished one, which shows as letters.
        if (shown.lastIndexOf(QLatin1Char('<'), i - 1) > shown.lastIndexOf(QLatin1Char('>'), i - 1) && i > 0)
            continue;
        const double away = std::abs(label->preferredSizeOf(shown.left(i)).width() - x);
        if (away < distance) {
            distance = away;
            nearest = i;
        }
    }
    return nearest;
}

void TextField::showCaret()
{
    const QString shown = label->text();
    const bool isAllChosen = m_native->property("selectedText").toString() == m_text && !m_text.isEmpty();
    // -2 stands for the whole text being selected: the caret then becomes a pale bar as wide as
    // the text.
    const int at = isAllChosen ? -2 : liveFilter->determineProcessedCaret(m_text, caret(), shown);
    if (at != m_caretShown) {
        m_caretShown = at;
        // A caret that has moved starts its blinking anew and so is lit at once.
        m_blink = 0;
        const double height = label->fontSize() * 1.2;
        const double before = isAllChosen ? 0 : label->preferredSizeOf(shown.left(at)).width();
        m_caret->setSize(QSizeF(isAllChosen ? label->preferredSizeOf(shown).width() : 4, height));
        m_caret->setPosition(QPointF(beginOf(shown) + before, (label->height() - height) / 2));
    }
    // Lit for the first half of each 1.06 seconds: at 0.7 it is dark, at 1.3, which is 0.24 into
    // the next round, lit again.
    const bool isLit = std::fmod(m_blink, 2 * BLINK_SECONDS) < BLINK_SECONDS;
    m_caret->setAlpha(isAllChosen ? 0.3 : isLit ? 1 : 0);
}

void TextField::onLateFrame(float frameTime)
{
    Control::onLateFrame(frameTime);
    // Without a live filter no caret is drawn here, and showCaret() relies on the filter being
    // there.
    if (!m_editing || !liveFilter)
        return;
    m_blink += double(frameTime);
    showCaret();
}

}  // namespace Engine
