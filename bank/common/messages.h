#pragma once

namespace BankMessages {

// The popup with the player's invitation link.
void showReferralLink();

}  // namespace BankMessages
