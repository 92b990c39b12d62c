#pragma once
#include "core/services/service.h"
#include "engine/reactive/stream.h"

#include <QString>

namespace Game {

// What a video is watched for. It is stored until it has been paid, so its words stay as they are.
struct VideoReward {
    // Of the videos that shorten a venue's wait.
    static constexpr QLatin1String PAPERWORK_DURATION{"paperwork-duration"};
    static constexpr QLatin1String PAPERWORK_PERCENT{"paperwork-percent"};
    static constexpr QLatin1String CONSTRUCTION_DURATION{"construction-duration"};
    static constexpr QLatin1String CONSTRUCTION_PERCENT{"construction-percent"};

    QString Placement;   // as AdMediationService names it
    QString Thing = {};  // the venue or the chest, where there are several
    QString Kind = {};   // where a thing has several videos

    bool IsForSameThing(const VideoReward& other) const { return Placement == other.Placement && Thing == other.Thing; }
    bool operator==(const VideoReward&) const = default;
    static void Fields(auto& model, auto& field)
    {
        field("placement", model.Placement);
        field("thing", model.Thing);
        field("kind", model.Kind);
    }
};

struct VideoNews {
    enum class What {
        Watched,  // its reward is being claimed
        Late,     // the first claim had no answer, or half a minute is over; others follow by themselves
        Refused,
        Paid,
        Used
    };
    VideoReward Reward;
    What Is = What::Watched;
    std::optional<qint64> Coins{};  // of a doubled level reward, unless the answer was lost
};

// Pays for watched videos. A video belongs to the press that began it: its reward is claimed until the backend has
// answered, also when the view has gone or the program was restarted meanwhile. The player is told when that takes
// longer, and when it was refused; a view only follows.
class IVideoRewardsService : public virtual Core::IService {
public:
    // False, and nothing happens, when there is no video, or another one has paid for the thing already.
    virtual bool Watch(const VideoReward& reward) = 0;
    // One was watched, and the backend has not answered yet.
    virtual bool IsClaimed(const VideoReward& reward) const = 0;
    // The same for half a minute: so long waits what the video was to double, or would pay for.
    virtual bool IsAwaited(const VideoReward& reward) const = 0;
    // One has paid for what is still to come: the next rent, doubled, or a card of the chest.
    virtual bool IsKept(const VideoReward& reward) const = 0;
    // It has come.
    virtual void Use(const VideoReward& reward) = 0;
    virtual Engine::Stream<VideoNews> News() const = 0;
};

}  // namespace Game
