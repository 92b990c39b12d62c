#pragma once
#include "portfolio/rent/rent_greeting.h"

namespace Server {
struct RateUsConfig;
}

namespace Map {

// Whether the player has passed another of the levels at which a rating is asked for, since the one of the last
// request.
bool isRateUsDue(const Server::RateUsConfig& rule, int level, int shownOnLevel);

// What may greet the player on a plain arrival at the map: rent, rewards, reminders and offers. Each check opens at
// most one popup. The next check waits until that is closed, but only some seconds for one that is slow to answer. The
// UISequence beside it knows their order.
class BeginSequence : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr int REMINDER_THRESHOLD = 10;  // launches from one reminder to register to the next

    using Engine::Behaviour::Behaviour;

    // A run begins when the one before it has ended. Once the token has fired it opens nothing more.
    Engine::Task<> OpenBeginScreens(Engine::CancellationToken visit);
    bool IsRunning() const { return lastRun.isValid() && !lastRun.isDone(); }

private:
    using Check = Engine::Task<UI::Outcome>;

    void setActions(UI::UISequence& sequence);
    Engine::Task<> run(Engine::Task<> before, Engine::CancellationToken visit);
    Check levelUpIfAvailable();
    Check checkForRegisterReminder();
    Check showRateUsPopupPlayerLevelUpdate();
    // In begin_sequence_offers.cpp
    Check spawnAvailableOfferOnScreenOpen();
    Check showReferralReward();
    Check spawnAvailableInfoPopUpOnScreenOpen();
    Check starerPackPopup();
    Check promoLootboxesPopup();

    Engine::CancellationToken token;  // of the run that goes on
    Engine::Task<> lastRun;
    bool areActionsSet = false;
    Portfolio::RentGreeting rentGreeting;
};

}  // namespace Map
