/*
 * Fills one row of the skills tab and leads from it to the purchase flyout. SetData() stores the
 * payload and draws tile, icon, level, price and title from it, and may run again on the same row.
 * showTitle() and openSkillFlyout() read the stored payload, so they show and offer what SetData()
 * was last given. The guest flag comes separately, from the profile subscription made in
 * onCreated().
 */
#include "dashboard/skills/skill.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "core/utils/lookup.h"
#include "core/utils/string_format.h"
#include "game/account/player_service.h"
#include "game/account/register_reminder_payload.h"
#include "game/dashboard/skill_flyout_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace Dashboard {

void Skill::onCreated()
{
    DiscountItem::onCreated();
    // Connected here and not in SetData(), which runs again on a refresh and would add the same
    // handler once more each time.
    for (Engine::Button* opener : {button, plusButton})
        opener->onClick.add({this, &Skill::openSkillFlyout});
    service<Game::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const auto& profile) { isGuest = profile.IsGuest; })
        .until(this);
}

void Skill::SetData(const Payload& data)
{
    using Core::AssetType;
    // Stored first, because showTitle() reads the member and not the argument.
    payload = data;
    const Game::Skill& skill = payload.Skill;
    const int highest = payload.Config.Max;
    const bool canRise = skill.Level < highest;

    // A discount wins over the stripes. Without one, index 3 gives 3 % 2 = 1 and so tile 01, while
    // index 2 gives tile 02.
    const char* const tile = skill.IsDiscount()  ? "list_tile_skill_promo"
                             : payload.Index % 2 ? "list_tile_skill_01"
                                                 : "list_tile_skill_02";
    background->LoadSprite(AssetType::Sprite(QStringLiteral("assets_lists"), QLatin1String(tile)));
    icon->LoadSprite(
        AssetType::Sprite(QStringLiteral("assets_cards"), QStringLiteral("card_skill_") + skill.Name.toLower()));
    SetDiscount(skill.IsDiscount());
    showTitle();

    button->setInteractable(canRise);
    plusButton->setActive(canRise);
    plusText->setText(QStringLiteral("+"));
    if (canRise && skill.Price)
        Core::ButtonExtensions::setDiscount(plusButton, {}, skill.Price->List, skill.Price->Net, skill.IsDiscount());

    infoText->SetKey(canRise ? Core::textKey(payload.Config.DescriptionID) : MAX_LEVEL_REACHED_KEY);
    statusText->setText(QStringLiteral("%1/%2").arg(skill.Level).arg(highest));
    // The cast keeps level 3 of 10 at 0.3 where integers would give 0. With a highest level of 0
    // there is no division, and the bar is full.
    levelBar->setValue(highest > 0 ? double(skill.Level) / highest : 1);
}

void Skill::showTitle()
{
    const QString key = Core::textKey(payload.Config.NameID);
    if (!payload.Skill.IsDiscount()) {
        titleText->SetKey(key, nullptr);
        return;
    }
    // Several discounts add up: 0.1 and 0.025 make 0.125, which becomes 1250 and then 12.5, so two
    // decimals of the percentage survive. A discounted skill has to come with a Price, as it is
    // read without a test.
    double fraction = 0;
    for (const Game::Discount::Discount& discount : payload.Skill.Price->Discounts)
        fraction += discount.Value;
    // 0.1 + 0.2 is to read "30".
    const double percent = std::round(fraction * 10000) / 100;
    const auto colour = UI::UILayoutProvider::Current()
                            .GetColorStyle(Core::ColorStyleID::PromoButtonPressedHighlight)
                            .value_or(UI::ColorStyle())
                            .Value.Color;
    // Alpha goes last, as two padded hexadecimal digits: red with an alpha of 10 becomes
    // #FF00000A.
    const QString rgba =
        QStringLiteral("%1%2").arg(colour.name()).arg(colour.alpha(), 2, 16, QLatin1Char('0')).toUpper();
    // Captures copies and nothing of the row. The three texts go into one arg() call, which fills
    // all places in a single pass, so a "%2" within the title stays text.
    titleText->SetKey(key, [percent, rgba](const QString& title) {
        const QString label = UI::LocalizationManager::Translations().GetTranslation(DISCOUNT_NAME_KEY);
        return QStringLiteral("%1 <color=%2>%3</color>")
            .arg(title, rgba, Core::Translations::StringFormat(label, percent));
    });
}

void Skill::openSkillFlyout()
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    navigator->EnqueueFlyout(Game::FlyoutIdentifier::SkillFlyout,
                             std::make_shared<Game::SkillFlyoutPayload>(payload.Skill, payload.Config));
    const int level = payload.Skill.Level;
    // Level 0 needs its own test, since 0 % 5 is 0 as well. Guests at level 5 or 10 get the popup,
    // at level 7 they don't.
    if (isGuest && level != 0 && level % SKILL_REMINDER_THRESHOLD == 0)
        navigator->EnqueuePopup(Game::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Game::RegisterReminderPayload>(Game::ReminderType::PROGRESS));
}

}  // namespace Dashboard
