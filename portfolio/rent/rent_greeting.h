#pragma once
#include "engine/async/cancellation.h"
#include "ui/navigation/sequence/ui_sequence.h"

namespace Portfolio {

// Greets a player who arrives or comes back: with the rent that waits and, only after that, with the offer to get back
// what was lost of it. Two actions of a UISequence.
class RentGreeting : public Engine::Owner {
public:
    using Check = Engine::Task<UI::Outcome>;

    // Another arrival. Until then the rent is shown once.
    void Begin() { m_wasRentShown.reset(); }
    Check OpenRent(Engine::CancellationToken token);
    Check OpenRecovery(Engine::CancellationToken token);

private:
    std::optional<bool> m_wasRentShown;  // nothing until it is known whether it is due
};

}  // namespace Portfolio
