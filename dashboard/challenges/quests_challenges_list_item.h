/*
 * Draws everything from one payload, which Init replaces as a whole when the page reuses the row
 * for another task. A claim outlasts such a change, so it has to compare task ids before it
 * writes.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/challenges.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// One task of a challenge: it leads to where the task is done, claims its points, or says that it is over. Its layout
// is ChallengeTaskRow.
class QuestsChallengesListItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, backgroundImage)
    LAYOUT_PART(Engine::Button, goToBtn)
    LAYOUT_PART(Engine::Button, claimBtn)
    LAYOUT_PART(Engine::Behaviour, finishedCheckMark)
    LAYOUT_PART(Engine::Behaviour, alphaMask)
    LAYOUT_PART(UI::TranslatableText, description)
    LAYOUT_PART(UI::ExtendedText, pointRewards)

public:
    struct Payload {
        Game::QuestsChallenges::Challenges ChallengePayload;
        // The place in the list, from zero. Only whether it is odd or even matters, for the
        // background.
        int Index = 0;
        QString ChallengeId;
    };

    static constexpr QLatin1String LIST_BUNDLE{"assets_lists"};
    static constexpr QLatin1String LIST_BUNDLE_ITEM_EVEN{"list_tile_skill_02"};
    static constexpr QLatin1String LIST_BUNDLE_ITEM_ODD{"list_tile_skill_01"};

    using Behaviour::Behaviour;

    void Init(const Payload& given);
    // Also true for a finished task whose points are still unclaimed; it is false only when both
    // flags are set.
    bool IsTaskNotFinished() const { return !payload.ChallengePayload.Finished || !payload.ChallengePayload.Claimed; }

protected:
    void onCreated() override;

private:
    void toggleClaimButton(bool isTaskClaimed, bool isTaskFinished);
    Engine::Task<> claim();
    void goToTask();
    void report(const QString& event) const;

    // claim changes the flags in here, so the row shows its result without waiting for the next
    // Init.
    Payload payload;
};

}  // namespace Dashboard
