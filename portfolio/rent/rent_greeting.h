#pragma once
#include "engine/async/cancellation.h"
#include "ui/navigation/sequence/ui_sequence.h"

namespace UI::Popups {

// Greets a player who arrives or comes back: with the rent that waits and, only after that, with the offer to get back
// what was lost of it. Two actions of a UISequence.
class RentGreeting : public Engine::Owner {
public:
    using Check = Engine::Task<OpenSequence::Outcome>;

    // Another arrival. Until then the rent is shown once.
    void begin() { m_wasRentShown.reset(); }
    Check openRent(Engine::CancellationToken token);
    Check openRecovery(Engine::CancellationToken token);

private:
    std::optional<bool> m_wasRentShown;  // nothing until it is known whether it is due
};

}  // namespace UI::Popups
