/*
 * Screens, popups, flyouts and a navigation bar that turn the calls they get into lines of text,
 * so that a test can compare one ordered list. Each type puts its own prefix and number before the
 * line and hands it to the single CallList, where the fixture's listeners write too. A test
 * empties the list with take(), acts, and takes it again. Note carries a text through the
 * navigator as a payload and shows up in those lines.
 */
#pragma once
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/popup/popup_with_payload.h"
#include "ui/navigation/popup/toast.h"
#include "ui/navigation/screen/navigation_marks.h"
#include "ui/navigation/screens_controller.h"

#include <functional>
#include <map>

// Everything that the navigator calls and raises, in its order, as one list.
struct CallList {
    QStringList calls;
    // Done once, inside the call of that text.
    std::map<QString, std::function<void()>> inside;

    void add(const QString& call)
    {
        // Written down before the action runs, so whatever the action causes comes after this call
        // in the list.
        calls += call;
        if (const auto found = inside.find(call); found != inside.end()) {
            // Copied and removed first: the action may add calls itself, even one of the same
            // text, and must neither run again nor be destroyed while it runs.
            const std::function<void()> action = found->second;
            inside.erase(found);
            action();
        }
    }
    // Hands over the calls and leaves the list empty. Actions in inside that have not run yet
    // stay.
    QStringList take() { return std::exchange(calls, {}); }
    static CallList& instance()
    {
        static CallList list;
        return list;
    }
};

// A payload that shows in the list.
struct Note : Game::IScreenPayload {
    explicit Note(const QString& t) : text(t) {}
    QString text;
    static QString of(const Game::PayloadPtr& payload)
    {
        // No payload gives "-", and so does one that is not a Note.
        const auto note = payloadAs<Note>(payload);
        return note ? note->text : QStringLiteral("-");
    }
};

class RecordingScreen : public UI::ScreenCanvas {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER number)

public:
    // Set by the layout; it must equal the id of the config entry, which the config's check
    // compares.
    int number = 0;
    int Identifier() const override { return number; }
    void OnReopened(const Game::ScreenPayloadPtr& payload) override
    {
        ScreenCanvas::OnReopened(payload);
        note("reopened " + Note::of(payload));
    }
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override
    {
        ScreenCanvas::OnWillEnter(payload);
        // Asked after the base class has done its part, so the line tells whether the screen was
        // live by then. Without a payload it reads "screen2 will enter -" or "screen2 will enter
        // hidden -".
        note((isLive() ? "will enter " : "will enter hidden ") + Note::of(payload));
    }
    // This and the other one-line handlers only record; the base class is not called.
    void OnEnter(const Game::ScreenPayloadPtr& payload) override { note("enter " + Note::of(payload)); }
    void OnMoveToForeground() override { note(QStringLiteral("foreground")); }
    void OnMoveToBackground() override { note(QStringLiteral("background")); }
    void OnWillExit() override { note(QStringLiteral("will exit")); }
    void OnExit() override
    {
        ScreenCanvas::OnExit();
        // "exit shown" marks a screen that is still live after the base class has handled its
        // exit.
        note(isLive() ? "exit shown" : "exit");
    }
    // Recording takes the place of what the base class does, so pressing back on this screen has
    // no other effect here.
    void OnBackButtonPress() override { note(QStringLiteral("back")); }

private:
    // The text is appended after arg(), so a percent sign in a payload stays as it is.
    void note(const QString& what) { CallList::instance().add(QStringLiteral("screen%1 ").arg(number) + what); }
};

class RecordingPopup : public UI::Popup {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER number)

public:
    int number = 0;
    int Identifier() const override { return number; }
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override
    {
        // The base class goes first, so calls that it sets off stand before this line. Popup 30
        // with no payload and order 11 gives "popup30 instantiated - 11".
        Popup::OnInstantiated(payload, sortOrder);
        note(QStringLiteral("instantiated %1 %2").arg(Note::of(payload)).arg(sortOrder));
    }
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override
    {
        Popup::OnReopened(payload, sortOrder);
        note(QStringLiteral("reopened %1 %2").arg(Note::of(payload)).arg(sortOrder));
    }

protected:
    void onPopupClosed() override { note(QStringLiteral("closed")); }

private:
    void note(const QString& what) { CallList::instance().add(QStringLiteral("popup%1 ").arg(number) + what); }
};

// Takes only Note as its payload and records nothing; tests look at PopUpPayload instead.
class TypedPopup : public UI::Popup, public UI::PopupWithPayload<Note> {
    Q_OBJECT

public:
    // Fixed here and not set by the layout, so the config entry for this type has to carry the
    // same number.
    int Identifier() const override { return Game::PopupIdentifier::LootboxPromoPopup; }
};

class RecordingFlyout : public UI::Flyout {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER number)

public:
    int number = 0;
    int Identifier() const override { return number; }
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override
    {
        Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
        note(QStringLiteral("instantiated %1 %2").arg(Note::of(payload)).arg(sortOrder));
    }
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override
    {
        Flyout::OnReopened(payload, sortOrder);
        note(QStringLiteral("reopened %1 %2").arg(Note::of(payload)).arg(sortOrder));
    }

protected:
    void onOpened() override
    {
        // Unlike the popup's closing handler, this one and onClosed() call the base class before
        // they record.
        Flyout::onOpened();
        note(QStringLiteral("opened"));
    }
    void onClosed() override
    {
        Flyout::onClosed();
        note(QStringLiteral("closed"));
    }

private:
    void note(const QString& what) { CallList::instance().add(QStringLiteral("flyout%1 ").arg(number) + what); }
};

class RecordingBar : public UI::ScreenCanvas, public UI::INavigationMarks {
    Q_OBJECT

public:
    int Identifier() const override { return Game::ScreenIdentifier::NavigationBar; }
    // The two overloads differ only in the kind of identifier, so the line names the kind: "bar
    // marks screen1" or "bar marks flyout13".
    void Set(Game::ScreenIdentifier screen) override { note(QStringLiteral("marks screen%1").arg(screen)); }
    void Set(Game::FlyoutIdentifier flyout) override { note(QStringLiteral("marks flyout%1").arg(flyout)); }
    void OnBackButtonPress() override { note(QStringLiteral("back")); }

private:
    void note(const QString& what) { CallList::instance().add("bar " + what); }
};
