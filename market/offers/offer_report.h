#pragma once
#include "engine/text/big_integer.h"
#include "game/market/offer.h"
#include "game/nearby/category_trends.h"

// What analytics hears of offers. `answer` is the offer as the backend returned it; what it lacks is reported as
// absent.
namespace Market::OfferReport {

void made(const std::optional<Game::Offers::Offer>& answer, const Game::Offers::PropertyOffers& config, qint64 shares,
          const Engine::BigInteger& price, const Game::Categories::CategoriesTrend* trends);
void countered(const QString& offerId, const std::optional<Game::Offers::Offer>& answer, qint64 coins,
               const Engine::BigInteger& price);
void answered(const Game::Offers::Offer& offer, bool accepted);

}  // namespace Market::OfferReport
