/*
 * Declares the flyout that sells a skill's next level. The offer, the balance and the list of
 * skills reach it at different times and in no fixed order, so each is kept in a member and the
 * private methods work with whatever is there.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/player_summary.h"
#include "game/dashboard/skill_flyout_payload.h"
#include "ui/buttons/discount_item.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/flyout/flyout.h"

namespace Dashboard {

// Shows a skill's level beside the next one, and sells that for coins.
class SkillFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, descriptionText)
    LAYOUT_PART(UI::TranslatableText, currentLevelText)
    LAYOUT_PART(UI::TranslatableText, nextLevelText)
    LAYOUT_PART(UI::ExtendedText, currentImpactText)
    LAYOUT_PART(UI::ExtendedText, nextImpactText)
    LAYOUT_PART(Engine::Behaviour, arrow)  // from this level to the next one
    LAYOUT_PART(Engine::Behaviour, nextLevel)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, skillImage)
    LAYOUT_PART(UI::DiscountIndicator, discountIndicator)
    LAYOUT_PART(Engine::Button, buyButton)
    LAYOUT_PART(UI::ExtendedText, priceText)

public:
    using Payload = Game::SkillFlyoutPayload;
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& data, int sortOrder, bool skipAnimation) override;
    void OnReopened(const Game::PayloadPtr& data, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void show(const Game::PayloadPtr& data);
    void armBuyButton();
    // Compares the stored offer with the stored skills, so it can be called at any time, not just
    // when a new list arrives.
    void followSkill();
    Engine::Task<> buySkill();

    // The offer on show, null until show() has accepted one. It is replaced as a whole and not
    // edited, so a running purchase can keep the old one.
    std::shared_ptr<Payload> payload;
    // Empty until the first balance is known.
    std::optional<Game::PlayerBalance> balance;
    QList<Game::Skill> skills;
};

}  // namespace Dashboard
