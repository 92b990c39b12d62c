#include "bank/flyout/link_rows.h"

#include "bank/common/messages.h"
#include "core/config/remote/remote_config_key.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "game/bank/shortfall.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {

void LinkRow::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &LinkRow::open});
    backgroundButton->onClick.add({this, &LinkRow::open});
}

void CoinsForReferral::onCreated()
{
    LinkRow::onCreated();
    double referralReward = 0;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::REFERRAL_REWARDS_VALUE(), referralReward);
    referralRewardText->setText(
        Engine::filled(QStringLiteral("{0}{1}"), Utils::StringUtils::IconCoins, referralReward));
}

void CoinsForReferral::open() { BankMessages::showReferralLink(); }

void InBankCashRefill::open() { Shortfall::Cash(1); }

void InfluenceInvestButton::onCreated()
{
    LinkRow::onCreated();
    refreshText->SetKey(QStringLiteral("shop_influence_refresh_button"), [](const QString& text) {
        return Auxiliary::Translations::StringFormat(
            text, Auxiliary::DateAndTime::ToOneSignificant(Engine::TimeSpan::fromSeconds(15)));
    });
}

void InfluenceInvestButton::open() { Shortfall::Influence(); }

}  // namespace UI::Screens::Bank
