/*
 * Dresses the head of a card with the name and collection from its payload, and passes the switch
 * between loader and sections on to the card body. The parts are looked up once in onCreated(),
 * and the other methods use those pointers unchecked, so creation has to come first.
 */
#include "property/card/base_flyout.h"

#include "engine/text/logging.h"
#include "property/card/card_body.h"
#include "property/header/gradient.h"
#include "property/header/top_beam.h"
#include "ui/bars/top_mask.h"

namespace Property {

void BaseFlyout::onCreated()
{
    Flyout::onCreated();
    scrolledGradient = getBelow<ScrolledGradient>();
    topMask = getBelow<UI::TopMask>();
    topBeam = getBelow<TopBeam>();
    cardBody = getBelow<CardBody>();
}

void BaseFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    // A payload of another type is logged, while a missing one is passed over in silence; either
    // way the head stays unset.
    if (const auto venue = Game::payloadAs<BasePayload>(payload))
        presetUI(*venue);
    else if (payload)
        Engine::Log::error("No payload for portfolio flyout!");
}

void BaseFlyout::presetUI(const BasePayload& payload)
{
    scrolledGradient->Initialize({payload.CollectionID});
    topMask->Initialize({payload.CollectionID});
    topBeam->Initialize({.OnClosed = {this, &BaseFlyout::closeCard}, .Text = payload.Name});
}

void BaseFlyout::showLoading() { cardBody->ShowLoading(); }

void BaseFlyout::showSections(bool areLate, const UI::LoadFailure::Load& missing)
{
    cardBody->ShowSections(areLate, missing);
}

}  // namespace Property
