/*
 * Rows that lead to another place when tapped. LinkRow ties both the button and the background to
 * open, and each row supplies its own; a row that also sets a text calls LinkRow's onCreated
 * first, or its taps would do nothing.
 */
#include "bank/flyout/link_rows.h"

#include "bank/common/messages.h"
#include "core/config/remote/remote_config_key.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "game/bank/shortfall.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/text/string_utils.h"

namespace Bank {

void LinkRow::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &LinkRow::open});
    backgroundButton->onClick.add({this, &LinkRow::open});
}

void CoinsForReferral::onCreated()
{
    LinkRow::onCreated();
    // GetValue writes its result into this argument. A reward of 50 is shown as the coin icon with
    // 50 right after it.
    double referralReward = 0;
    Platform::RemoteConfigHandler::GetValue(Core::RemoteConfigKey::REFERRAL_REWARDS_VALUE(), referralReward);
    referralRewardText->setText(Engine::filled(QStringLiteral("{0}{1}"), UI::StringUtils::IconCoins, referralReward));
}

void CoinsForReferral::open() { showReferralLink(); }

void InBankCashRefill::open() { Game::Shortfall::cash(1); }

void InfluenceInvestButton::onCreated()
{
    LinkRow::onCreated();
    // Given as a function, so the 15 seconds are put into whatever text the key yields.
    refreshText->SetKey(QStringLiteral("shop_influence_refresh_button"), [](const QString& text) {
        return Core::Translations::StringFormat(text,
                                                Core::DateAndTime::ToOneSignificant(Engine::TimeSpan::fromSeconds(15)));
    });
}

void InfluenceInvestButton::open() { Game::Shortfall::influence(); }

}  // namespace Bank
