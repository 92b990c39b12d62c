/*
 * Plays a queue of rewards one at a time in a single popup. Opening and reopening both append to
 * the queue through take. A click on either button draws the next entry, and the click that finds
 * the queue empty refreshes the balance and closes.
 */
#include "rewards/popups/reward_popup.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/card_pictures.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"

namespace Rewards {

namespace {

QString amountOf(const Game::RewardPayload& reward)
{
    // On a skill card AmountText names a skill and is no number, so this test comes before those
    // of the sign.
    if (reward.AssetPath.startsWith(Game::CardPictures::CARD_SKILL_PREFIX))
        return UI::skillName(reward.AmountText);
    const QString amount = Engine::Markup::plain(reward.AmountText);
    // Parsed from the raw text, which must be a bare whole number: "1500" gives 1500, while markup
    // or separators would make toLongLong return 0.
    if (reward.AmountSign == Game::RewardType::Cash)
        return UI::Amounts::cash(reward.AmountText.toLongLong());
    if (reward.AmountSign == Game::RewardType::Influence)
        return UI::StringUtils::IconInfluence + amount;
    return reward.AmountSign == Game::RewardType::Coins ? UI::StringUtils::IconCoins + amount : amount;
}

// A key wins over a text, and with neither the label is hidden. Visibility is set on each call
// because the same labels serve the next reward, and one hidden before may have to come back.
void showKeyOrText(UI::TranslatableText* label, const QString& key, const QString& text)
{
    if (key.isEmpty())
        label->SetOutsideText(text);
    else
        label->SetKey(key);
    label->setActive(!key.isEmpty() || !text.isEmpty());
}

}  // namespace

int RewardPopup::Identifier() const { return Game::PopupIdentifier::RewardPopup; }

void RewardPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    take(payload);
    // A payload of another type and an empty list both end here, since take adds nothing for
    // either. Left to showNext, they would close the popup without a log entry.
    if (waiting.isEmpty()) {
        Engine::Log::error("Data to show is null");
        return Close();
    }
    claimButton->onClick.add({this, &RewardPopup::showNext});
    closeButton->onClick.add({this, &RewardPopup::showNext});
    showNext();
}

void RewardPopup::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    // Nothing is drawn here: the reward on display stays until the player clicks on.
    take(payload);
}

void RewardPopup::take(const Game::PayloadPtr& payload)
{
    if (const auto rewards = Game::payloadAs<Payload>(payload))
        waiting += rewards->Rewards;
}

void RewardPopup::showNext()
{
    // With three rewards, opening shows the first, two clicks show the others and the third click
    // ends here.
    if (waiting.isEmpty()) {
        service<Game::IPlayerService>()->UpdateBalance({});
        return Close();
    }
    // Taken out before it is drawn, so the queue holds only rewards that are still to come.
    const Game::RewardPayload reward = waiting.takeFirst();
    showKeyOrText(titleText, reward.TitleKey, reward.TitleText);
    showKeyOrText(messageText, reward.MessageKey, reward.MessageText);
    showKeyOrText(labelText, reward.LabelKey, reward.LabelText);
    buttonText->SetKey(reward.ButtonTextKey);
    amountText->setText(amountOf(reward));
    // Without a picture of its own it must not show the one before.
    if (reward.AssetPath.isEmpty() || !icon->LoadSprite(Game::CardPictures::asset(reward.AssetPath)))
        icon->LoadSprite(Game::CardPictures::asset(Game::CardPictures::COVERED));
}

}  // namespace Rewards
