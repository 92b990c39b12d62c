#pragma once
#include "engine/text/big_integer.h"
#include "game/bank/transaction_payload.h"

namespace UI::Screens::Bank {

// The refill page of the transaction sheet. Opened by Shortfall::Cash.
struct CashRefillContentPayload : Flyout::ITransactionPayload {
    explicit CashRefillContentPayload(const Engine::BigInteger& missingToBuy) : MissingToBuy(missingToBuy) {}

    Engine::BigInteger MissingToBuy;
};

}  // namespace UI::Screens::Bank
