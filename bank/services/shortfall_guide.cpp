#include "bank/services/shortfall_guide.h"

#include "game/bank/bank_popup_payload.h"
#include "game/bank/cash_refill_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Services {

using UI::Flyout::TransactionFlyoutPayload;
using UI::Flyout::TransactionType;

void ShortfallGuide::OfferCoins(qint64 missing, Engine::Behaviour* needing)
{
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::BankPopup,
                                                std::make_shared<UI::Popups::BankPopupPayload>(missing, needing));
}

void ShortfallGuide::OfferCash(const Engine::BigInteger& missing, qint64 coinsToKeep)
{
    const auto page = std::make_shared<UI::Screens::Bank::CashRefillContentPayload>(missing, coinsToKeep);
    ScreensController::Instance()->EnqueueFlyout(
        UI::FlyoutIdentifier::TransactionFlyout,
        std::make_shared<TransactionFlyoutPayload>(TransactionType::CASHREFILL, page));
}

void ShortfallGuide::OfferInfluence()
{
    ScreensController::Instance()->EnqueueFlyout(
        UI::FlyoutIdentifier::TransactionFlyout,
        std::make_shared<TransactionFlyoutPayload>(TransactionType::INFLUENCECONVERT));
}

}  // namespace Services
