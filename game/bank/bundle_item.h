#pragma once
#include <QString>

namespace Game {

// An entry of the catalogue: something that is sold for money.
struct IBundleItem {
    QString ID;  // the store's product; letter case counts
    QString Name;
};

// The badge of a coin bundle.
enum class OfferType { Basic = 0, MostPopular = 1, Best = 2 };

// A purchase that was paid and delivered.
struct BoughtBundle {
    QString ID;
};

}  // namespace Game
