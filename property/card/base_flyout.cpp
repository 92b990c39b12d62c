#include "property/card/base_flyout.h"

#include "engine/text/logging.h"
#include "property/card/card_body.h"
#include "property/header/gradient.h"
#include "property/header/top_beam.h"
#include "ui/bars/top_mask.h"

namespace UI::New::Property {

void BaseFlyout::onCreated()
{
    Flyout::onCreated();
    scrolledGradient = getBelow<UI::Flyout::OCS::ScrolledGradient>();
    topMask = getBelow<UI::TopMask>();
    topBeam = getBelow<TopBeam>();
    cardBody = getBelow<CardBody>();
}

void BaseFlyout::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    if (const auto venue = payloadAs<BasePayload>(payload))
        PresetUI(*venue);
    else if (payload)
        Engine::Log::error(QStringLiteral("No payload for portfolio flyout!"));
}

void BaseFlyout::PresetUI(const BasePayload& payload)
{
    scrolledGradient->Initialize({payload.CollectionID});
    topMask->Initialze({payload.CollectionID});
    topBeam->Initialize({.OnClosed = {this, &BaseFlyout::closeCard}, .Text = payload.Name});
}

void BaseFlyout::ShowLoading() { cardBody->showLoading(); }

void BaseFlyout::ShowSections(bool areLate, const UI::LoadFailure::Load& missing)
{
    cardBody->showSections(areLate, missing);
}

}  // namespace UI::New::Property
