#pragma once
#include "engine/reactive/stream.h"
#include "game/account/player_profile.h"
#include "game/account/player_summary.h"
#include "game/navigation/view_model.h"
#include "game/portfolio/rent_models.h"

namespace Dashboard {

struct PlayerProfileViewModel {
    Engine::Property<QString> PrimaryAvatarUrl;
    Engine::Property<QString> Name;
    Engine::Property<QString> CountryCode;
    Engine::Property<std::optional<int>> NumberOfProperties{std::nullopt};  // follows the portfolio, not the profile
    Engine::Property<std::optional<int>> PortfolioCapacity{std::nullopt};

    void Update(const Game::Profile::PlayerProfile& profile);
};

struct PlayerSummaryViewModel {
    Engine::Property<std::optional<Engine::BigInteger>> PropertyValue{std::nullopt};
    Engine::Property<int> Level;

    void Update(const Game::PlayerSummary& summary);
};

struct RentAvailableToCollectViewModel {
    Engine::Property<std::optional<Engine::BigInteger>> AvailableToCollect{std::nullopt};
    Engine::Property<Engine::BigInteger> Lost;
    Engine::Property<qint32> RecoveryCostCoins{0};

    void Update(const Game::Profit::RentAvailableToCollect& rent);
};

// What the home tab shows. It outlives an opening, so the next one begins with the last values. A number is nothing
// until the backend has told it.
struct ProfileViewModel : Game::ViewModel {
    PlayerProfileViewModel PlayerProfile;
    PlayerSummaryViewModel PlayerSummary;
    RentAvailableToCollectViewModel RentAvailableToCollect;

    // For another player, of whom the services may not know all yet.
    void Clear();
};

}  // namespace Dashboard
