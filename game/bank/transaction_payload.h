#pragma once
#include "game/navigation/payload.h"

namespace Game {

// The pages of the transaction sheet.
enum class TransactionType : int { CASHREFILL = 0, INFLUENCECONVERT = 1 };

// Base of what the pages are given.
struct ITransactionPayload {
    virtual ~ITransactionPayload() = default;
};

struct TransactionFlyoutPayload : IFlyoutPayload {
    explicit TransactionFlyoutPayload(TransactionType type, std::shared_ptr<ITransactionPayload> payload = {})
        : Type(type), Payload(std::move(payload))
    {
    }

    TransactionType Type;
    std::shared_ptr<ITransactionPayload> Payload;
};

}  // namespace Game
