#pragma once
#include "dashboard/rankings/ranking_list_item.h"
#include "game/account/leaderboard_service.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/bars/content_header_animation.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/tab.h"

namespace Dashboard {

// The board of an answer; null, with an error in the log, for one that failed or was refused.
const Game::Leaderboards::Leaderboard* boardOf(const Game::ILeaderboardService::LeaderboardResponse& response,
                                               bool showError);

// One board. While the player's own row is out of view, a copy of it is pinned to the end of the list beyond which it
// lies. Its layout is RankingBoard.
class RankingScreenTab : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(RatingType ratingType MEMBER ratingType FINAL)
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_TEMPLATE(rowTemplate)
    LAYOUT_PART(Dashboard::RankingListItem, playerRanking)
    LAYOUT_PART(Engine::Behaviour, topHolder)
    LAYOUT_PART(Engine::Behaviour, bottomHolder)
    LAYOUT_PART(UI::ContentHeaderAnimation, headerAnimation)
    LAYOUT_PART(UI::TranslatableText, beamText)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, emptyList)
    LAYOUT_PART(UI::LoadFailure, loadFailed)

public:
    enum RatingType { All = 0, Cities = 1, Countries = 2 };
    Q_ENUM(RatingType)

    static constexpr int POOL_SIZE = 10;
    static constexpr double LIST_ITEM_SPACING = 30;
    static constexpr double BOTTOM_SPACE = 700;
    static constexpr QLatin1String BACKGROUND_PATH{"assets_ui"};
    static constexpr QLatin1String BACKGROUND_1_NAME{"list_tile_box_01"};
    static constexpr QLatin1String BACKGROUND_2_NAME{"list_tile_box_02"};
    static constexpr QLatin1String GLOBAL_BEAM_KEY{"leaderboard_global"};
    static constexpr QLatin1String CITY_BEAM_KEY{"leaderboard_city"};
    static constexpr QLatin1String COUNTRY_BEAM_KEY{"leaderboard_country"};

    using Tab::Tab;

    // The list's content, and the change of its normalised position (above 0 toward the top).
    Engine::Event<Engine::Behaviour*, double> OnScrolledY;

    void OnTabOpen() override;
    void OnTabClose() override;
    // To the top, and loads the board again.
    void ScrollUp();
    UI::CustomScrollRect* ScrollRect() const { return objectPool->ScrollRectElement(); }

protected:
    void onCreated() override;

private:
    struct RankingPoolData : UI::IPoolDataD {
        RankingModelPtr RankingModel;
        Core::AssetType BackgroundAssetType;
    };

    Engine::Task<> open();
    Engine::Task<> getCurrentLeaderboard(bool showError);
    void onRecounted();
    void showRankingList();
    void onPoolItemSpawn(Engine::Behaviour* row, const RankingPoolData& entry);
    void pinPlayerRanking();
    void onScrolled(const QPointF& value);

    RatingType ratingType = All;
    Game::ILeaderboardService::TypeParameter leaderboardRequestParameter;
    std::optional<RankingViewModel> rankingViewModel;
    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> loadMeasurement;
    double currentScrollValue = 1;
    std::shared_ptr<RankingPoolData> ownEntry;  // nothing when the board doesn't list the player
};

}  // namespace Dashboard
