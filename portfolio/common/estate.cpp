/*
 * Connects a button's price to the player's coins, and plays the particles that fly from a view
 * when cash is collected.
 */
#include "portfolio/common/estate.h"

#include "core/utils/button_extensions.h"
#include "engine/text/text_format.h"
#include "engine/ui/input/button.h"
#include "game/account/player_service.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/styles/ui_layout_config.h"

namespace UI::Estate {

// The caller owns the returned subscription and must end it before the button goes, since the raw
// pointer is captured.
Engine::Subscription bindCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                   Shortfall::Report report)
{
    return service<Services::IPlayerService>().PlayerSummaryModel().subscribe([=](const auto& summary) {
        // A summary without a balance leaves the button as the last one set it.
        if (!summary.Balance)
            return;
        // The shortfall is what is missing: at a price of 100 with 70 coins, 30 is reported.
        const qint64 coins = summary.Balance->Coins;
        ::Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(button, coins, price, pay,
                                                                     [=] { Shortfall::Coins(price - coins, report); });
    });
}

Engine::Task<> playCashCollected(const Engine::Behaviour* from)
{
    constexpr QPointF ABOVE{0, 50};
    constexpr auto type = Particles::ParticleType::CashCollectedDynamic;

    const auto particles = GameSession::ParticleController;
    // The flight needs a target position; without one, or without a controller, the task ends at
    // once.
    if (!particles || !particles->Positions[type])
        co_return;
    co_await particles->ExecuteParticle(type, std::make_shared<Particles::Templates::DynamicParticle>(
                                                  from->toScreen(ABOVE), particles->Positions[type]->screenPosition()));
}

}  // namespace UI::Estate
