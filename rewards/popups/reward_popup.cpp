#include "rewards/popups/reward_popup.h"

#include "core/session/game_session.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/card_pictures.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"

namespace UI::Popups {

namespace {

QString amountOf(const Reward::IPayload& reward)
{
    if (reward.AssetPath.startsWith(CardPictures::CARD_SKILL_PREFIX))
        return skillName(reward.AmountText);
    const QString amount = Engine::Markup::plain(reward.AmountText);
    if (reward.AmountSign == Reward::RewardType::Cash)
        return Amounts::cash(reward.AmountText.toLongLong());
    if (reward.AmountSign == Reward::RewardType::Influence)
        return Signs::IconInfluence + amount;
    return reward.AmountSign == Reward::RewardType::Coins ? Signs::IconCoins + amount : amount;
}

void showKeyOrText(UI::LocaleSystem::TranslatableText* label, const QString& key, const QString& text)
{
    if (key.isEmpty())
        label->setText(text);
    else
        label->SetKey(key);
    label->setActive(!key.isEmpty() || !text.isEmpty());
}

}  // namespace

int RewardPopup::Identifier() const { return UI::PopupIdentifier::RewardPopup; }

void RewardPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    take(payload);
    if (waiting.isEmpty()) {
        qCritical("Data to show is null");
        return Close();
    }
    claimButton->onClick.add({this, &RewardPopup::showNext});
    closeButton->onClick.add({this, &RewardPopup::showNext});
    showNext();
}

void RewardPopup::OnReopened(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    take(payload);
}

void RewardPopup::take(const UI::PayloadPtr& payload)
{
    if (const auto rewards = payloadAs<Payload>(payload))
        waiting += rewards->Rewards;
}

void RewardPopup::showNext()
{
    if (waiting.isEmpty()) {
        service<Services::IPlayerService>()->UpdateBalance({});
        return Close();
    }
    const Reward::IPayload reward = waiting.takeFirst();
    showKeyOrText(titleText, reward.TitleKey, reward.TitleText);
    showKeyOrText(messageText, reward.MessageKey, reward.MessageText);
    showKeyOrText(labelText, reward.LabelKey, reward.LabelText);
    buttonText->SetKey(reward.ButtonTextKey);
    amountText->setText(amountOf(reward));
    // Without a picture of its own it must not show the one before.
    if (reward.AssetPath.isEmpty() || !icon->LoadSprite(CardPictures::asset(reward.AssetPath)))
        icon->LoadSprite(CardPictures::asset(CardPictures::COVERED));
}

}  // namespace UI::Popups
