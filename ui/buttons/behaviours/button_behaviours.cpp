/*
 * Implements the single effects that composites play and stop: size, shine, glow, colours, texts,
 * a cover and a picture. Each takes the parts it works on in its constructor, changes them in
 * Play() and brings back a resting look in Stop(). Some change at once, others start tweens or
 * timelines that run on after the call returns. Effects that load pictures first check that the
 * assets service exists and otherwise leave the button alone.
 */
#include "ui/buttons/behaviours/button_behaviours.h"

#include "core/assets/assets_service.h"
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/pose.h"
#include "ui/text/extended_text.h"

namespace UI {

using Engine::Tween;

namespace {

// Pages shown by themselves and the first moments of a run have none.
bool hasArtwork() { return Core::GameSession::Game && Core::GameSession::Game->FindService<Core::IAssetsService>(); }

}  // namespace

void ResizeBehaviour::Play() { Tween::scale(m_transform, m_scale, Time).start(); }

void ResizeBehaviour::Stop()
{
    // A growth still under way has to end first, or it would go on writing the scale against the
    // way back. The tween back to 1 is left out when the size is already normal, so stopping an
    // idle effect costs nothing.
    Tween::stop(m_transform, Tween::Property::Scale);
    if (Engine::Pose::scale(m_transform) != QPointF(1, 1))
        Tween::scale(m_transform, 1, Time).start();
}

// Makes both timelines with the times as they stand now, so later changes to Time and LoopTime
// have no effect on them. With the defaults a round takes 3.5 seconds, 2.5 of waiting and 1 of
// passing, and the way back takes 0.5. keep() lets them be paused and restarted instead of being
// made anew.
void ShimmerBehaviour::build()
{
    Engine::Behaviour* const shine = m_shine;
    m_forward = Engine::Timeline(shine);
    m_forward.wait(LoopTime)
        .call([shine] { shine->setActive(true); })
        .append(Tween::anchors(shine, {2, 0}, {2, 1}, Time))
        .loops(Engine::Timeline::Endless)
        .keep();
    m_back = Engine::Timeline(shine);
    m_back.append(Tween::anchors(shine, {-0.5, 0}, {-0.5, 1}, Time / 2))
        .call([shine] { shine->setActive(false); })
        .keep();
}

void ShimmerBehaviour::Play()
{
    if (!m_forward.isAlive())
        build();
    // Both timelines move the anchors of the same shine, so one is paused before the other starts;
    // Stop() does the same the other way round.
    m_back.pause();
    m_forward.restart();
}

void ShimmerBehaviour::Stop()
{
    // One that never shone has nothing to take back.
    if (!m_forward.isAlive())
        return m_shine->setActive(false);
    m_forward.pause();
    m_back.restart();
}

void HighlightBehaviour::create()
{
    // Without artwork nothing is stored, so the next Reset() tries again; once the glow exists,
    // this returns at once.
    if (m_highlight || !hasArtwork())
        return;
    auto* const highlight = new Engine::Image;
    auto* const loader = new Core::RuntimeTextureBundleLoader;
    highlight->setObjectName(QStringLiteral("Highlight"));
    // Stays hidden until Reset() finds its sprite loaded.
    highlight->setActive(false);
    highlight->addComponent(loader);
    highlight->setCatchesPointers(false);
    highlight->setClippedByMasks(false);
    highlight->setShape(Engine::Image::Sliced);
    highlight->setStretched(true);
    Engine::Scene::instance().add(highlight, m_button);
    highlight->setAsFirstSibling();
    loader->LoadSprite(m_sprite);
    m_highlight = highlight;
}

void HighlightBehaviour::SetColor(const ColorStyle& color)
{
    m_color = color.Value;
    if (!m_highlight)
        return;
    // The colour brings an alpha of its own. The present one is read first and put back, so that
    // recolouring a glow does not make it jump in strength.
    const double alpha = m_highlight->alpha();
    m_highlight->setColor(m_color);
    m_highlight->setAlpha(alpha);
}

// Scales borders and margins by the two heights. A sprite of 100 on a button of 200 gives a border
// multiplier of 0.5 and a factor of 2, so a margin of 10 becomes 20. On a button of 50 the
// multiplier is 2 and the factor stays 1, as margins are never shrunk. On a button of 20 the
// multiplier would be 5 and is held at 3.5. Heights of zero are caught: the button counts as at
// least 1, and an empty sprite gives a factor of 1.
void HighlightBehaviour::fit()
{
    const double buttonHeight = m_highlight->parentObject()->rectSize().height();
    const double spriteHeight = m_highlight->sprite().rect.height();
    m_highlight->setBorderMultiplier(std::clamp(spriteHeight / std::max(buttonHeight, 1.0), 0.0, 3.5));
    const double factor = spriteHeight > 0 ? std::max(buttonHeight / spriteHeight, 1.0) : 1;
    m_highlight->setOffsetMin(factor * QPointF(m_margin.Left, m_margin.Bottom));
    m_highlight->setOffsetMax(-factor * QPointF(m_margin.Right, m_margin.Top));
}

void HighlightBehaviour::Reset()
{
    create();
    // Without its sprite it would be a plain rectangle.
    if (!m_highlight || m_highlight->sprite().isNull())
        return;
    fit();
    m_highlight->setColor(m_color);
    m_highlight->setActive(true);
    // Comes after setColor(), which would otherwise bring back the colour's own alpha; the fade in
    // Play() starts from here.
    m_highlight->setAlpha(0);
}

void HighlightBehaviour::Play()
{
    Reset();
    if (m_highlight)
        Tween::alpha(m_highlight.get(), FinalAlpha, Time).start();
}

void HighlightBehaviour::Stop()
{
    // Hides the glow at once, without a fade, and keeps the object for the next play.
    if (m_highlight)
        m_highlight->setActive(false);
}

// The normal colour is the one the image has at this moment. Stop() returns to it, whatever colour
// the image was given since. Without an image the error is logged once and both Play() and Stop()
// do nothing.
GrayoutBehaviour::GrayoutBehaviour(Engine::Graphic* image, const ColorStyle& color)
    : m_image(image), m_gray(color.Value)
{
    if (image)
        m_normal = image->color();
    else
        Engine::Log::error("No img compontent inside grayout behaviour");
}

void GrayoutBehaviour::Play()
{
    if (!m_image)
        return;
    // The fade begins at the normal colour even if an earlier one left the image halfway. With the
    // default Time of 0 there is no fade.
    m_image->setColor(m_normal);
    if (Time > 0)
        Tween::color(m_image, m_gray, Time).start();
    else
        m_image->setColor(m_gray);
}

void GrayoutBehaviour::Stop()
{
    if (!m_image)
        return;
    // A fade towards gray that is still running would overwrite the normal colour set below.
    Tween::stop(m_image, Tween::Property::Color);
    if (Time > 0)
        Tween::color(m_image, m_normal, Time).start();
    else
        m_image->setColor(m_normal);
}

TextRedoutBehaviour::TextRedoutBehaviour(ExtendedText* text, const ColorStyle& color) : m_text(text), m_red(color.Value)
{
    if (text)
        m_normal = text->color();
}

void TextRedoutBehaviour::Play()
{
    if (m_text)
        m_text->setColor(m_red);
}

void TextRedoutBehaviour::Stop()
{
    if (m_text)
        m_text->setColor(m_normal);
}

void TextReplaceBehaviour::Play()
{
    if (m_text)
        m_text->setText(m_newText());
}

// Puts back the text given to the constructor, not the one that stood there before Play().
void TextReplaceBehaviour::Stop()
{
    if (m_text)
        m_text->setText(m_oldText);
}

void MaskableBehaviour::Play()
{
    if (m_mask)
        m_mask->setActive(true);
}

void MaskableBehaviour::Stop()
{
    if (m_mask)
        m_mask->setActive(false);
}

ChangeSpriteBehaviour::ChangeSpriteBehaviour(Loader* loader, const AssetType& baseSprite,
                                             const AssetType& changedSprite, const std::optional<QColor>& inactiveColor)
    : m_loader(loader), m_base(baseSprite), m_changed(changedSprite), m_inactive(inactiveColor)
{
}

// The colour changes only after LoadSprite() has accepted the sprite, so a refused one leaves both
// the picture and its colour as they were.
void ChangeSpriteBehaviour::show(const AssetType& sprite, const QColor& color) const
{
    if (!m_loader || !hasArtwork() || !m_loader->LoadSprite(sprite))
        return;
    if (auto* const image = m_loader->get<Engine::Graphic>())
        image->setColor(color);
}

// Without an inactive colour both states are drawn in white, and only the picture differs.
void ChangeSpriteBehaviour::Play() { show(m_changed, m_inactive.value_or(Qt::white)); }

void ChangeSpriteBehaviour::Stop() { show(m_base, Qt::white); }

}  // namespace UI
