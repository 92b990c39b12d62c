/*
 * Plays a resize and a highlight behaviour while a button is pressed. Creation adds the resize
 * behaviour, then follows ButtonHighlightStyle, whose handler creates the highlight once and
 * recolours it afterwards. Pointer down plays the effects; pointer up or disabling stops them.
 */
#include "ui/buttons/selectable_composite_button.h"

#include "core/config/look/button_animation_config.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/buttons/locking/sprite_swap_locked_button.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI {

using Core::MarginStyleID;

void SelectableCompositeButton::onCreated()
{
    CompositeButton::onCreated();
    lockedButtonBehaviour = get<Locking::SpriteSwapLockedButton>();
    auto resize = std::make_unique<ResizeBehaviour>(object(), scale);
    resize->Time = config().UpScaleDuration;
    AddBehaviour(std::move(resize));
    // The layout's value is copied before subscribing, so the first glow is made with it; later
    // changes go through ButtonHighlightStyle.
    ButtonHighlightStyle = buttonHighlightStyle;
    ButtonHighlightStyle.subscribe([this](Core::ColorStyleID style) { initializeButton(style); }).until(this);
}

void SelectableCompositeButton::initializeButton(Core::ColorStyleID val)
{
    const bool isSquare = highlightShape == Core::HighlightShape::Square;
    const MarginStyleID marginId = isSquare ? MarginStyleID::GlowSquareMargin : MarginStyleID::GlowCircleMargin;
    const UILayoutConfig& layout = UILayoutProvider::Current();
    const auto entryOf = [](const auto& entries, auto id) {
        const auto found =
            std::find_if(entries.begin(), entries.end(), [id](const auto& entry) { return entry.ID == id; });
        if (found == entries.end())
            Engine::Log::error("No config for: {0}", Engine::enumName(id));
        return found == entries.end() ? nullptr : &*found;
    };
    const MarginStyle* const margin = entryOf(layout.MarginStyles(), marginId);
    // The colour is looked up only when the margin was found, so an absent margin logs a single
    // error.
    const ColorStyle* const color = margin ? entryOf(layout.Colors(), val) : nullptr;
    if (!color)
        return;
    // Once a glow exists, only its colour changes; its shape and margin stay those it was made
    // with.
    if (auto* const known = FindBehaviour<HighlightBehaviour>())
        return known->SetColor(*color);
    const auto sprite = config().SpritesShape().value(highlightShape);
    auto highlight = std::make_unique<HighlightBehaviour>(object(), sprite, *margin, *color);
    highlight->Time = config().HighlightDuration;
    AddBehaviour(std::move(highlight));
}

void SelectableCompositeButton::onPointerDown(const Engine::PointerEvent& event)
{
    // With a swap component the forced locked picture alone decides, whether or not the button is
    // interactable; without one the button must exist and be interactable.
    const bool plays =
        lockedButtonBehaviour ? !lockedButtonBehaviour->ForceSwap.value() : Button() && Button()->isInteractable();
    if (plays && event.mayClick)
        Play();
}

void SelectableCompositeButton::onPointerUp(const Engine::PointerEvent&) { Stop(); }

void SelectableCompositeButton::onDisabled()
{
    // A button disabled during a press must not stay enlarged.
    Stop();
    CompositeButton::onDisabled();
}

}  // namespace UI
