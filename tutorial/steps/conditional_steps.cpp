/*
 * Decides from backend answers whether certain tutorial steps are due. Each CanShow() awaits the
 * portfolio, and the last two then the profile. An answer without content arrives as an empty
 * optional: the first three steps then stay hidden, while the last two show.
 */
#include "tutorial/steps/conditional_steps.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/property/own_portfolio.h"
#include "game/property/portfolio_service.h"

namespace Tutorial {
namespace {

using Game::Portfolio::Property;
using Properties = Game::IPortfolioService::Properties;

Engine::Task<std::optional<Properties>> fetchPortfolio()
{
    co_return (co_await service<Game::IPortfolioService>()->GetPortfolio({})).Content;
}

Engine::Task<std::optional<Game::Profile::PlayerProfile>> fetchProfile()
{
    co_return (co_await service<Game::IPlayerService>()->GetCurrentPlayerProfile({})).Content;
}

bool isInPaperwork(const Property& property)
{
    // All three must hold: paperwork whose end date is still the default does not count.
    return property.Paperwork && property.Paperwork->EndDate != Engine::DateTime() && property.Paperwork->FinishCost;
}

}  // namespace

Engine::Task<bool> CollectPortfolioStep::CanShow()
{
    const auto portfolio = co_await fetchPortfolio();
    co_return portfolio && !portfolio->isEmpty();
}

Engine::Task<bool> FinishPortfolioStep::CanShow()
{
    const auto portfolio = co_await fetchPortfolio();
    co_return portfolio&& std::any_of(portfolio->begin(), portfolio->end(), isInPaperwork);
}

Engine::Task<bool> MapEndStep::CanShow()
{
    const auto portfolio = co_await fetchPortfolio();
    // A property without any paperwork counts too. Two of three in paperwork shows the step, three
    // of three does not; nor does an empty portfolio, for which all_of is true.
    co_return portfolio && !std::all_of(portfolio->begin(), portfolio->end(), isInPaperwork);
}

Engine::Task<bool> LawyerNearbyStep::CanShow()
{
    const auto portfolio = co_await fetchPortfolio();
    const auto profile = co_await fetchProfile();
    if (!portfolio || !profile)
        co_return true;
    // Counts with Game::isInPaperwork, not the local helper of the same name. With a capacity of
    // 2, one running hides the step and two show it.
    co_return std::ranges::count_if(*portfolio, Game::isInPaperwork) == profile->PaperworkCapacity;
}

Engine::Task<bool> ZanthoNearbyStep::CanShow()
{
    const auto portfolio = co_await fetchPortfolio();
    const auto profile = co_await fetchProfile();
    co_return !portfolio || !profile || portfolio->size() == profile->PortfolioCapacity;
}

}  // namespace Tutorial
