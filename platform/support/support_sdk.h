#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "platform/support/support_locales.h"

#include <QStringList>

#include <functional>
#include <map>

namespace Platform {

// The support desk's own pages and tickets. Here its pages open in the browser. `sdk support late 5` delays its start
// and its answers, `fail` refuses both, and `absent` is a phone without it: then there is no interface.
class SupportInterface {
public:
    explicit SupportInterface(const QString& address) : m_address(address) {}

    QString HelpCentreLocale = QStringLiteral("en-us");
    QStringList TicketTags;  // of the next tickets
    // What a ticket tells the desk unseen by the player, by the id of its field.
    std::map<qint64, QString> InvisibleFields;

    void ShowHelpCentre() const { open({}); }
    void ShowMyTickets() const { open(QStringLiteral("/requests")); }
    // A form for the player; the tag is added to those above.
    void ShowNewTicket(const QString& tag) const;
    // Without a form. Answers in a later frame.
    void SendTicket(const QString& tags, const QString& message,
                    const std::function<void(bool success)>& completed) const;

private:
    void open(const QString& page) const;
    QString m_address;
};

// The desk's main object. Its settings are fixed when it is made.
class SupportSdk : public Engine::Owner {
public:
    enum class Status { NotInitialised = 0, InProgress = 1, Initialised = 2, Failed = 3 };
    struct Settings {
        QString SupportUrl;
        QString ApplicationID;
        QString OAuthClientID;
        bool AutoPause = false;
        SupportLocale Locale = SupportLocale::Unknown;
        bool TakesLocaleFromDevice = false;
        QString CommonTags;
    };
    struct Ticket {
        QString Tags;
        QString Message;
        std::map<qint64, QString> Fields;
    };

    explicit SupportSdk(const Settings& settings);

    const Settings settings;
    Engine::Property<Status> InitialisationStatus{Status::NotInitialised};
    QString UniqueIdentifier;  // of the player, for the desk's sign-in
    // None where the phone has none.
    SupportInterface* Interface();

    // What the desk has received.
    static QList<Ticket>& Tickets();

private:
    Engine::Task<> initialise();
    SupportInterface m_interface;
};

}  // namespace Platform
