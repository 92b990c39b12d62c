#pragma once
#include "engine/async/task.h"

#include <QList>
#include <QString>

namespace Platform {

// The service of paid surveys. It reports by messages to an object of the program. The fake has one survey at a
// time, which the player completes: `sdk surveys fail` lets the player refuse it, `absent` leaves none.
class SurveySdk {
public:
    struct Parameters {
        bool OfferWallMode = false;
        bool ReleaseMode = false;
        bool RewardMode = false;
    };
    static constexpr double SURVEY_SECONDS = 5;

    static SurveySdk& Instance();
    void SetReceiver(const QString& objectName) { m_receiver = objectName; }
    void Initialize(const QString& apiKey, const Parameters& parameters);
    void Show();
    // With what it was initialised, each time.
    const QList<std::pair<QString, Parameters>>& Starts() const { return m_starts; }

private:
    Engine::Task<> look();
    Engine::Task<> play();
    void tell(const char* message) const;
    QString m_receiver;
    QList<std::pair<QString, Parameters>> m_starts;
};

}  // namespace Platform
