#pragma once
#include "dashboard/rankings/ranking_view_model.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/avatars/player_avatar.h"
#include "ui/lists/pool/pooled_list.h"

namespace Dashboard {

// A player's place on a board; a tap opens the profile. Its layout is RankingRow.
class RankingListItem : public Engine::Behaviour, public UI::IDisposable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(Engine::Behaviour, highlight)
    LAYOUT_PART(Engine::Behaviour, medal)  // behind the first ranks
    LAYOUT_PART(UI::PlayerAvatar, avatar)
    LAYOUT_PART(UI::EmojiExtendedText, nameText)
    LAYOUT_PART(UI::ExtendedText, scoreText)
    LAYOUT_PART(UI::ExtendedText, rankText)

public:
    using Behaviour::Behaviour;

    // A row of the list: filled once.
    void OnPlayerItemSpawn(const RankingModelPtr& ranking, const Core::AssetType& tile, bool isHighlighted);
    // The pinned row: follows its model.
    void PlayerDataSubscribe(const RankingModelPtr& ranking, bool isHighlighted);
    void Highlight(bool isHighlighted) { highlight->setActive(isHighlighted); }
    void Dispose() override;

protected:
    void onCreated() override;

private:
    void refresh(const RankingModelPtr& ranking);
    void openPlayerDetails();
    void showRank(int rank);

    RankingModelPtr model;
    bool isCurrentPlayer = false;
    Engine::CancellationSource CTS{this};
    std::unique_ptr<Engine::Bag> subscriptions;
};

}  // namespace Dashboard
