#pragma once
#include "game/account/referral_service.h"

namespace Account {

class ReferralService : public Game::IReferralService {
public:
    ReferralService();
    Engine::Task<ConfirmationResponse> ReferralLinkOpen(QString referrerPlayerID, QString campaignId,
                                                        Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString REFERRAL_URL;
};

}  // namespace Account
