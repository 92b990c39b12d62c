#pragma once
#include "game/property/property.h"

// What the player owns, as it was told last: for what is asked at a press. Views follow the PortfolioModel.
namespace Game {

bool isPortfolioKnown();
bool holds(const QString& venueID);
bool isInPaperwork(const Portfolio::Property& property);

// Whether the level that is being built goes with these shares, and what was paid for it.
bool losesLevel(const QString& venueID, qint64 shares);

// Why the backend would refuse an order for shares whatever the player pays: the key of the text that says so, or
// nothing. Before anything is sold for the order, Shortfall asks.
QString refusalToBuy(const QString& venueID);
QString refusalToBid(const QString& venueID);
QString refusalToAuction(const QString& venueID, qint64 shares);
// Paperwork may be done when the other player answers.
QString refusalToOffer(const QString& venueID, qint64 shares);

}  // namespace Game
