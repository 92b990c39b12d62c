/*
 * Looks a collection up by its id in the current balance config and colours a card's ground with
 * it.
 */
#include "rewards/cards/collection_tint.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/ui/look/colours.h"
#include "engine/ui/look/graphic.h"

namespace UI::Cards {

void tintByCollection(Engine::Graphic* ground, const QString& collectionID)
{
    const Services::BalanceConfig balance =
        GameSession::Game->GetService<Services::IConfigsService>()->Configs().value();
    if (!balance || !balance->Collections)
        return;
    const auto& collections = balance->Collections->Id;
    const auto collection = std::ranges::find(collections, collectionID, &Models::Configs::CollectionConfig::NameId);
    // The ground keeps its colour if the collection is not found or its colour cannot be parsed.
    // The end test must come first, as the parse reads the found entry.
    if (QColor colour; collection != collections.end() && Engine::Colours::parse(collection->Colour, colour))
        ground->setColor(colour);
}

}  // namespace UI::Cards
