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

namespace UI::Flyout::OCS::Property {

void PropertyInfo::onCreated()
{
    CardSection::onCreated();
    inactiveExpandButton->onClick.add({this, &PropertyInfo::showRequirement});
    infoButton->onClick.add({this, &PropertyInfo::showRequirement});
    levelButton->onClick.add({this, &PropertyInfo::openLevelUp});
}

void PropertyInfo::Initialize(const PropertyData& data)
{
    m_data = data;
    categoryText->SetKey(Auxiliary::textKey(data.CategoryID));
    setActive(true);
    SetUI();
    SetExpand(true);
    const auto follow = [this](const Services::BalanceConfig& config) {
        if (!config)
            return;
        const auto highest = config->LevelingTimes ? config->LevelingTimes->MaxLevel() : std::nullopt;
        if (highest)
            SetExpand(m_data.Level && *m_data.Level < *highest);
        else
            Engine::Log::error(QStringLiteral("No max level inside config!"));
    };
    m_configs = service<Services::IConfigsService>()->Configs().subscribe(follow).untilHidden(this);
}

void PropertyInfo::SetUI()
{
    QString shares = Amounts::shares(countOf(m_data.Shares));
    if (const auto* const owned = std::get_if<New::OwnedSharesData>(&m_data.Shares))
        shares += u'/' + QString::number(owned->Shares);
    sharesText->setText(shares);
    nameText->setOutsideText(m_data.Name);
    addressText->setOutsideText(m_data.place());
    venueIcon->Setup(m_data.icon());
    levelImage->LoadSprite(m_data.building());
}

void PropertyInfo::SetExpand(bool isBelowMaxLevel)
{
    const bool hasEnough = countOf(m_data.Shares) >= PropertyData::LEVEL_REQUIREMENT_SHARES;
    setExpandable(m_data.IsExpandable && hasEnough && isBelowMaxLevel);
    inactiveExpandButton->setActive(m_data.IsExpandable && !hasEnough);
    levelButton->setInteractable(isBelowMaxLevel);
}

void PropertyInfo::showRequirement()
{
    showTip(LEVEL_UP_REQUIRMENTS_KEY, filledWith(PropertyData::LEVEL_REQUIREMENT_SHARES), inactiveExpandButton,
            {{450, 300}, {-451, 96}});
}

void PropertyInfo::Expand()
{
    optionsContent->setActive(true);
    CardSection::Expand();
}

void PropertyInfo::Collapse()
{
    if (m_levelUpView)
        m_levelUpView->destroy();
    CardSection::Collapse();
}

void PropertyInfo::openLevelUp()
{
    optionsContent->setActive(false);
    auto* const view = Engine::Scene::instance().copy<New::Level::LevelUpContent>(levelUpContent, content);
    m_levelUpView = view;
    if (m_data.LevelUpData)
        view->Initialize(m_data.LevelUpData, countOf(m_data.Shares));
}

}  // namespace UI::Flyout::OCS::Property
