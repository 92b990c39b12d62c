/*
 * Fills the head of a card and decides whether it may open for a level-up. Initialize stores the
 * data, draws it and then follows the balance config, whose highest level can withdraw the
 * permission given at first. Pressing the level button swaps the options for a copied level-up
 * view, which lasts until the block collapses.
 */
#include "property/header/expandable_property_info.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "portfolio/level/level_up_content.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace Property {

void ExpandablePropertyInfo::onCreated()
{
    CardSection::onCreated();
    inactiveExpandButton->onClick.add({this, &ExpandablePropertyInfo::showRequirement});
    infoButton->onClick.add({this, &ExpandablePropertyInfo::showRequirement});
    levelButton->onClick.add({this, &ExpandablePropertyInfo::openLevelUp});
}

void ExpandablePropertyInfo::Initialize(const PropertyData& data)
{
    m_data = data;
    categoryText->SetKey(Core::textKey(data.CategoryNameID));
    setActive(true);
    setUI();
    // Until a config tells the highest level, the venue counts as below it.
    setExpand(true);
    const auto follow = [this](const Core::BalanceConfig& config) {
        if (!config)
            return;
        const auto highest = config->LevelingTimes ? config->LevelingTimes->MaxLevel() : std::nullopt;
        // With a highest level of 10, level 9 may still expand, while level 10 or an unknown level
        // may not. The stored m_data is read because a config can arrive after the caller's data
        // is gone.
        if (highest)
            setExpand(m_data.Level && *m_data.Level < *highest);
        else
            Engine::Log::error("No max level inside config!");
    };
    m_configs = service<Core::IConfigsService>()->Configs().subscribe(follow).untilHidden(this);
}

void ExpandablePropertyInfo::setUI()
{
    QString shares = UI::Amounts::shares(countOf(m_data.Shares));
    if (const auto* const owned = std::get_if<Game::OwnedSharesData>(&m_data.Shares))
        shares += u'/' + QString::number(owned->Shares);
    sharesText->setText(shares);
    nameText->SetOutsideText(m_data.Name);
    addressText->SetOutsideText(m_data.Place());
    venueIcon->Setup(m_data.Icon());
    levelImage->LoadSprite(m_data.Building());
}

// At 499 shares an expandable block stays shut and shows the inactive button; at 500 that button
// goes, and the block opens only below the highest level.
void ExpandablePropertyInfo::setExpand(bool isBelowMaxLevel)
{
    const bool hasEnough = countOf(m_data.Shares) >= PropertyData::LEVEL_REQUIREMENT_SHARES;
    setExpandable(m_data.IsExpandable && hasEnough && isBelowMaxLevel);
    inactiveExpandButton->setActive(m_data.IsExpandable && !hasEnough);
    levelButton->setInteractable(isBelowMaxLevel);
}

void ExpandablePropertyInfo::showRequirement()
{
    UI::showTip(LEVEL_UP_REQUIREMENTS_KEY, UI::filledWith(PropertyData::LEVEL_REQUIREMENT_SHARES), inactiveExpandButton,
                {{450, 300}, {-451, 96}});
}

void ExpandablePropertyInfo::expand()
{
    // openLevelUp hides the options, so they have to be brought back for the next opening.
    optionsContent->setActive(true);
    CardSection::expand();
}

void ExpandablePropertyInfo::collapse()
{
    if (m_levelUpView)
        m_levelUpView->destroy();
    CardSection::collapse();
}

void ExpandablePropertyInfo::openLevelUp()
{
    optionsContent->setActive(false);
    auto* const view = Engine::Scene::instance().copy<Portfolio::LevelUpContent>(levelUpContent, content);
    m_levelUpView = view;
    // Without level-up data the view is still created, but not filled.
    if (m_data.LevelUpData)
        view->Initialize(m_data.LevelUpData, countOf(m_data.Shares));
}

}  // namespace Property
