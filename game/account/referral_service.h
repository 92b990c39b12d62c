#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/account/referral_rewards.h"
#include "server/response/service_response.h"

namespace Game {

enum class ReferralLinkConfirmationError { LinkExpired = 0, Unspecified = 1 };

// Confirms the invitation through which the game was opened, and tells what it gave.
class IReferralService : public virtual Core::IService {
public:
    using ConfirmationResponse =
        Server::HttpResponseWithContent<Referral::LinkConfirmation, ReferralLinkConfirmationError>;

    virtual Engine::Task<ConfirmationResponse> ReferralLinkOpen(QString referrerPlayerID, QString campaignId,
                                                                Engine::CancellationToken token) = 0;
};

}  // namespace Game
