/*
 * Fills a contract card and sends its purchase to the bank service, and keeps a label at the
 * number of contracts held in one tier. The label follows the player summary, so it needs no call
 * from the card.
 */
#include "bank/contracts/contract_bundle_item.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/bank/bank_service.h"
#include "game/nearby/contract_view_model.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace Bank {

void ContractBundleItem::Initialize(const ContractDataModel& bundle)
{
    costText->setText(UI::Amounts::coins(bundle.Price));
    amountText->setText(UI::Amounts::contractSign(bundle.Tier) + QString::number(bundle.Amount));
    picture->Load(bundle.ImageUrl, CTS.token());
    UI::followCoinPrice(buyButton, bundle.Price, [this, id = bundle.ID] { buy(id); }).until(this);
    UI::buyByCard(card, buyButton);
    card->setTerms(costText->text());  // the button has some once the balance is known
}

Engine::Task<> ContractBundleItem::buy(QString id)
{
    // Lives in the coroutine's frame, so it lasts through the awaited request and ends with it,
    // whether that succeeds or fails.
    const UI::BusyButton busy(buyButton);
    const auto response = co_await service<Game::IBankService>()->PostBuyContractBundle(id, CTS.token());
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);
}

void ContractDisplay::onCreated()
{
    ExtendedText::onCreated();
    // The tier is read each time a summary arrives, not when the subscription is made.
    const auto show = [this](const Game::PlayerSummary& summary) {
        const qint64 count = Game::ContractViewModel::Of(summary.Balance).Holding(tier);
        setText(UI::Amounts::contractSign(tier) + u' ' + QString::number(count));
        // A count of zero already takes the negative style; one is enough for the normal one.
        SetNamedStyle(count < 1 ? UI::TextStyle::BodyNegative : UI::TextStyle::Body);
    };
    service<Game::IPlayerService>()->PlayerSummaryModel().subscribe(show).until(this);
}

}  // namespace Bank
