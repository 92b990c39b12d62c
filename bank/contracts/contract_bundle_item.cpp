#include "bank/contracts/contract_bundle_item.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/bank/bank_service.h"
#include "game/bank/shortfall.h"
#include "game/nearby/contract_view_model.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Bank {

void ContractBundleItem::Initialize(const ContractDataModel& bundle)
{
    costText->setText(Amounts::coins(bundle.Price));
    amountText->setText(Amounts::contractSign(bundle.Tier) + QString::number(bundle.Amount));
    picture->Load(bundle.ImageUrl, CTS.token());
    const auto offer = [this, bundle](const Models::Summary::PlayerSummary& summary) {
        missingCoins = bundle.Price - (summary.Balance ? summary.Balance->Coins : 0);
        buyButton->setLocked(missingCoins > 0);
    };
    service<Services::IPlayerService>()->PlayerSummaryModel().subscribe(offer).until(this);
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
    const auto response = co_await service<Services::IBankService>()->PostBuyContractBundle(id, CTS.token());
    if (!response.HasNoErrors())
        showFailure(response.Error);
}

void ContractDisplay::onCreated()
{
    ExtendedText::onCreated();
    const auto show = [this](const Models::Summary::PlayerSummary& summary) {
        const qint64 count = ContractViewModel::of(summary.Balance).holding(tier);
        setText(Amounts::contractSign(tier) + u' ' + QString::number(count));
        setNamedStyle(count < 1 ? Styles::TextStyle::BodyNegative : Styles::TextStyle::Body);
    };
    service<Services::IPlayerService>()->PlayerSummaryModel().subscribe(show).until(this);
}

}  // namespace UI::Screens::Bank
