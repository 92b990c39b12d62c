#pragma once
#include "referral_rewards.h"
#include "service.h"
#include "service_response.h"
#include "task.h"

namespace Services {

enum class ReferralLinkConfirmationError { LinkExpired = 0, Unspecified = 1 };

// Confirms the invitation through which the game was opened, and tells what it gave.
class IReferralService : public virtual IService {
public:
    using ConfirmationResponse =
        HttpResponseWithContent<Models::Referral::LinkConfirmation, ReferralLinkConfirmationError>;

    virtual Engine::Task<ConfirmationResponse> ReferralLinkOpen(QString referrerPlayerID, QString campaignId,
                                                                Engine::CancellationToken token) = 0;
};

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
