#pragma once

namespace Bank {

// The popup with the player's invitation link.
void showReferralLink();

}  // namespace Bank
