#pragma once
#include <QString>

// What the bank tells the player in passing. Before there are screens nobody is told.
namespace BankMessages {

void showText(const QString& text);
void showKey(const QString& key);
// The popup with the player's invitation link.
void showReferralLink();

}  // namespace BankMessages
