#include "bank/contracts/contract_bundle_item.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/bank/bank_service.h"
#include "game/bank/shortfall.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {
namespace {

QString contractIcon(int tier)
{
    namespace Icons = Utils::StringUtils;
    return QStringList{Icons::IconContract1, Icons::IconContract2, Icons::IconContract3, Icons::IconContract4,
                       Icons::IconContract5}
        .value(tier - 1);
}

}  // namespace

void ContractBundleItem::Initialize(const ContractDataModel& bundle)
{
    costText->setText(Utils::StringUtils::IconCoins + QString::number(bundle.Price));
    amountText->setText(contractIcon(bundle.Tier) + QString::number(bundle.Amount));
    picture->Load(bundle.ImageUrl, CTS.token());
    const auto offer = [this, bundle](const Models::Summary::PlayerSummary& summary) {
        missingCoins = bundle.Price - (summary.Balance ? summary.Balance->Coins : 0);
        buyButton->setLocked(missingCoins > 0);
    };
    GameSession::Game->GetService<Services::IPlayerService>()->PlayerSummaryModel().subscribe(offer).until(this);
    buyButton->onClick.add([this, id = bundle.ID] {
        if (missingCoins > 0)
            Shortfall::Coins(missingCoins);
        else
            buy(id);
    });
    card->onClick.add({buyButton, &Engine::Button::click});
}

Engine::Task<> ContractBundleItem::buy(QString id)
{
    const Buttons::BusyButton busy(buyButton);
    const auto response =
        co_await GameSession::Game->GetService<Services::IBankService>()->PostBuyContractBundle(id, CTS.token());
    if (!response.HasNoErrors())
        showFailure(response.Error);
}

void ContractDisplay::onCreated()
{
    ExtendedText::onCreated();
    const auto show = [this](const Models::Summary::PlayerSummary& summary) {
        const auto balance = summary.Balance.value_or(Models::Summary::PlayerBalance());
        const qint64 count =
            QList{balance.Contract1, balance.Contract2, balance.Contract3, balance.Contract4, balance.Contract5}.value(
                tier - 1);
        setText(contractIcon(tier) + u' ' + QString::number(count));
        setNamedStyle(count < 1 ? Styles::TextStyle::BodyNegative : Styles::TextStyle::Body);
    };
    GameSession::Game->GetService<Services::IPlayerService>()->PlayerSummaryModel().subscribe(show).until(this);
}

}  // namespace UI::Screens::Bank
