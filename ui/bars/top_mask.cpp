/*
 * Colours a strip after a collection from the balance configuration. Initialize keeps the payload,
 * then subscribes, and every non-empty configuration that arrives runs Set, which looks the
 * collection up by its id and paints the image.
 */
#include "ui/bars/top_mask.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/ui/layout/window_room.h"
#include "engine/ui/look/colours.h"
#include "ui/styles/readable_ground.h"

namespace UI {

void TopMask::onCreated()
{
    Engine::Behaviour::onCreated();
    const QPointF place = object()->screenPosition();
    const QRectF room = Engine::roomInWindow();
    // Keeps x and moves y to the far edge of the room: a room at 40 with a height of 800 gives
    // 840.
    object()->setScreenPosition({place.x(), room.y() + room.height()});
}

void TopMask::Initialize(const Payload& newPayload)
{
    payload = newPayload;
    disposable.clear();
    auto* const configs = Core::GameSession::Game ? service<Core::IConfigsService>() : nullptr;
    if (!configs)
        return;
    const Engine::Subscription subscription = configs->Configs().subscribe([this](const Core::BalanceConfig& config) {
        if (config)
            Set(*config);
    });
    // Held twice: hiding ends it, and so does the next Initialize through the slot.
    subscription.untilHidden(this);
    disposable = subscription;
}

void TopMask::Set(const Core::Config& config)
{
    if (!config.Collections)
        return;
    for (const Core::CollectionConfig& collection : config.Collections->Id) {
        if (collection.NameId != payload.CollectionID)
            continue;
        QColor color;
        if (Engine::Colours::parse(collection.Colour, color))
            image->setColor(groundForWhite(color));
        return;
    }
}

}  // namespace UI
