/*
 * Fills the two kinds of card that the level-up popup copies into its grid: one with a picture and
 * a text, the other for a venue category.
 */
#include "rewards/popups/unlock_cards.h"

#include "core/utils/lookup.h"
#include "game/rewards/card_pictures.h"
#include "ui/styles/collection_tint.h"

namespace Rewards {

void UnlockCardWithInfo::SetCoins(qint64 coins, const QString& spriteName)
{
    load(spriteName);
    // Set as ready text, since a number has no key to look up.
    translatableTM->setText(QString::number(coins));
}

void UnlockCardWithInfo::SetContent(const QString& textKey, const QString& spriteName)
{
    load(spriteName);
    translatableTM->SetKey(textKey);
}

void UnlockCardWithInfo::load(const QString& spriteName)
{
    // With an empty name, as for a sprite that is not configured, the card keeps the picture it
    // has.
    if (!spriteName.isEmpty())
        runtimeTexture->LoadSprite(Game::CardPictures::asset(spriteName));
}

void UnlockCategoryCard::Set(const Payload& payload)
{
    // Nothing here supplies a level, so the icon is told to leave that element out.
    venueIcon->Setup({.CollectionID = payload.CollectionID,
                      .CategoryNameID = payload.CategoryNameID,
                      .Valuation = payload.Valuation,
                      .SkipElements = Game::VenueIconPayload::SkippableElements::Level});
    categoryName->SetKey(Core::textKey(payload.CategoryNameID));
    UI::tintByCollection(background, payload.CollectionID);
}

}  // namespace Rewards
