#pragma once
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/bank/video_rewards_service.h"

#include <memory>
#include <vector>

namespace Services {

namespace SettingsService {
class ISettingsService;
}

class VideoRewardsService : public IVideoRewardsService, public Engine::Owner {
public:
    using VideoReward = Models::Ads::VideoReward;

    // A watched video, as it is stored until it has been paid, and used.
    struct Owed {
        QString Player;
        VideoReward Reward;
        QString Proof;        // tells whether a claim without an answer was booked; empty before the first
        bool IsPaid = false;  // and kept
        static void Fields(auto& model, auto& field)
        {
            field("player", model.Player);
            field("reward", model.Reward);
            field("proof", model.Proof);
            field("isPaid", model.IsPaid);
        }
    };

    void HookIntoEvents(Game& game) override;
    bool Watch(const VideoReward& reward) override;
    bool IsClaimed(const VideoReward& reward) const override;
    bool IsKept(const VideoReward& reward) const override;
    void Use(const VideoReward& reward) override;
    Engine::Stream<Models::Ads::VideoNews> News() const override { return news; }

private:
    using OwedPtr = std::shared_ptr<Owed>;

    void onWatched(const QString& player, const VideoReward& reward);
    Engine::Task<> claim(OwedPtr one);
    OwedPtr find(const VideoReward& reward) const;
    void save() const;

    SettingsService::ISettingsService* settings = nullptr;
    std::vector<OwedPtr> owed;
    Engine::Subject<Models::Ads::VideoNews> news;
};

}  // namespace Services
