#pragma once
#include <QString>

// Which of the accounts that play on this phone have asked for their deletion. Support deletes them days later.
namespace Account::DeletionRequests {

bool has(const QString& playerID);
void add(const QString& playerID);

}  // namespace Account::DeletionRequests
