#pragma once
#include "engine/async/task.h"
#include "game/bank/video_rewards_service.h"

#include <memory>
#include <vector>

namespace Core {
class ISettingsService;
}

namespace Bank {

class VideoRewardsService : public Game::IVideoRewardsService, public Engine::Owner {
public:
    using VideoReward = Game::VideoReward;

    // A watched video, as it is stored until it has been paid, and used.
    struct Owed {
        QString Player;
        VideoReward Reward;
        QString Proof;        // tells whether a claim without an answer was booked; empty before the first
        bool IsPaid = false;  // and kept
        bool IsAwaited = false;
        static void Fields(auto& model, auto& field)
        {
            field("player", model.Player);
            field("reward", model.Reward);
            field("proof", model.Proof);
            field("isPaid", model.IsPaid);
        }
    };

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    bool Watch(const VideoReward& reward) override;
    bool IsClaimed(const VideoReward& reward) const override;
    bool IsAwaited(const VideoReward& reward) const override;
    bool IsKept(const VideoReward& reward) const override;
    void Use(const VideoReward& reward) override;
    Engine::Stream<Game::VideoNews> News() const override { return news; }

private:
    using OwedPtr = std::shared_ptr<Owed>;

    void onWatched(const QString& player, const VideoReward& reward);
    Engine::Task<> claim(OwedPtr one);
    Engine::Task<> holdUp(OwedPtr one);
    OwedPtr find(const VideoReward& reward) const;
    void save() const;

    Core::ISettingsService* settings = nullptr;
    std::vector<OwedPtr> owed;
    Engine::Subject<Game::VideoNews> news;
};

}  // namespace Bank
