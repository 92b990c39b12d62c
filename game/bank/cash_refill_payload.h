#pragma once
#include "engine/text/big_integer.h"
#include "game/bank/transaction_payload.h"

namespace Game {

// The refill page of the transaction sheet. Opened by Shortfall::Cash.
struct CashRefillContentPayload : ITransactionPayload {
    CashRefillContentPayload(const Engine::BigInteger& missingToBuy, qint64 coinsToKeep)
        : MissingToBuy(missingToBuy), CoinsToKeep(coinsToKeep)
    {
    }

    Engine::BigInteger MissingToBuy;
    qint64 CoinsToKeep;
};

}  // namespace Game
