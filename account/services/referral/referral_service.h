#pragma once
#include "game/account/referral_service.h"

namespace Services {

class ReferralService : public IReferralService {
public:
    ReferralService();
    Engine::Task<ConfirmationResponse> ReferralLinkOpen(QString referrerPlayerID, QString campaignId,
                                                        Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString REFERRAL_URL;
};

}  // namespace Services
