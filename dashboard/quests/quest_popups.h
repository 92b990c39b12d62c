/*
 * Pairs two popups of the beginner quest, the explanation of a task with a button leading to it,
 * and the prize with its claim button. Each turns the generic payload into its own type when
 * instantiated. The first holds on to it because its button needs the task later; the second keeps
 * no fields of its own.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/dashboard/quest_popup_payloads.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Dashboard {

// Explains a task of the beginner quest, and leads to where it is done.
class QuestItemPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, icon)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::TranslatableText, hintText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, goToButton)

public:
    using Payload = Game::QuestItemPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void setUI();
    void onGoToUsed();

    // Set by OnInstantiated(). setUI() and onGoToUsed() dereference it without a test, so they
    // must be reached only after the null check there.
    std::shared_ptr<Payload> task;
};

// The prize of the beginner quest. Claiming it is the only way out.
class QuestRewardPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, cashText)
    LAYOUT_PART(UI::ExtendedText, coinsText)
    LAYOUT_PART(Engine::Button, claimButton)

public:
    using Payload = Game::QuestRewardPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    Engine::Task<> claimQuestReward();
};

}  // namespace Dashboard
