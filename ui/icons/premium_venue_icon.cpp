/*
 * Dresses premium venue icons by handing each layer a list of sprite names, the most specific
 * first and a default last. Both icons run the base setup for inside, vignette and frame, then add
 * their own category picture. For an area they try its own marker first and turn to the category
 * layer's default only if that does not load. Icons can be set up again with another payload, so
 * each run sets every layer anew.
 */
#include "ui/icons/premium_venue_icon.h"

namespace UI {

using namespace IconLayers;
using PremiumSkip = Game::PremiumVenueIconPayload::SkippableElements;

namespace {

// Premium venues without a record have no tier; they look like the highest.
QString ofTier(const Game::PremiumVenueIconPayload& payload, const QString& pattern, const QString& withoutRecord)
{
    if (payload.CollectionID == QLatin1String("collection.premium"))
        return withoutRecord;
    // Tier 3 turns the inside pattern into "hex_prem_t3_inside". Without a tier the name is empty,
    // which show() passes over in favour of the default.
    return payload.Tier ? pattern.arg(*payload.Tier) : QString();
}

void removeFirst(QString& text, QLatin1String part)
{
    if (const qsizetype at = text.indexOf(part); at >= 0)
        text.remove(at, part.size());
}

}  // namespace

void PremiumIconBase::setupIcon(const Game::PremiumVenueIconPayload& payload)
{
    const QString inside = ofTier(payload, QStringLiteral("hex_prem_t%1_inside"), COLLECTION_DEFAULT_NONNFT);
    // An area has this layer whatever Shows() says, and its empty first name leads straight to
    // COLLECTION_DEFAULT.
    show(collectionImage, payload.IsArea || payload.Shows(PremiumSkip::Collection), COMBINED_SPRITE_ATLAS_NAME,
         {payload.IsArea ? QString() : inside, COLLECTION_DEFAULT});
    show(vignetteImage, payload.IsArea, COMBINED_SPRITE_ATLAS_NAME, {VIGNETTE_PATH});
    // The tier's frame comes first for areas too; IsArea only decides the fallback.
    show(frameImage, payload.Shows(PremiumSkip::Frame), COMBINED_SPRITE_ATLAS_NAME,
         {ofTier(payload, QStringLiteral("hex_prem_t%1_frame"), FRAME_NOT_AREA_DEFAULT_NONNFT),
          payload.IsArea ? FRAME_AREA_DEFAULT : FRAME_NOT_AREA_DEFAULT});
}

QString PremiumIconBase::symbolOf(const Game::PremiumVenueIconPayload& payload)
{
    // "category.hotelPremium" becomes "hotel". A name without either part stays as it is.
    QString name = payload.CategoryNameID;
    removeFirst(name, PREMIUM_PREFIX);
    removeFirst(name, PREMIUM_SUFFIX);
    return name;
}

bool PremiumIconBase::loadAreaMarker(Layer* layer, const Game::PremiumVenueIconPayload& payload)
{
    // Loading comes last in the chain, so no sprite is loaded for a marker that will not be shown.
    const bool shown = payload.IsArea && payload.Shows(PremiumSkip::Category) && !payload.AreaMarkerName.isEmpty()
                       && layer->LoadSprite(NFT_SPRITE_ATLAS_NAME, payload.AreaMarkerName);
    layer->object()->setActive(shown);
    return shown;
}

void PremiumVenueIcon::setupIcon(const Game::PremiumVenueIconPayload& payload)
{
    PremiumIconBase::setupIcon(payload);
    Engine::Behaviour* const picture = categoryImage->object();
    // Remembered once, before a marker can move the picture; read later, it could be the
    // collection's place instead.
    if (!m_symbolPlace)
        m_symbolPlace = picture->place();
    if (loadAreaMarker(categoryImage, payload)) {
        picture->setPlace(collectionImage->object()->place());
        return;
    }
    // An earlier area may have left the picture stretched over the collection image.
    picture->setPlace(*m_symbolPlace);
    show(categoryImage, payload.Shows(PremiumSkip::Category), CATEGORIES_SPRITE_ATLAS_NAME,
         {payload.IsArea ? QString() : symbolOf(payload), CATEGORY_DEFAULT});
}

void PremiumVenueIconSpriteRenderer::setupIcon(const Game::PremiumVenueIconPayload& payload)
{
    PremiumIconBase::setupIcon(payload);
    // The marker has its own layer here, so the category layer must be hidden when the marker is
    // shown.
    const bool marked = loadAreaMarker(flagIcon, payload);
    show(categoryIcon, !marked && payload.Shows(PremiumSkip::Category), CATEGORIES_SPRITE_ATLAS_NAME,
         payload.IsArea ? QStringList{CATEGORY_DEFAULT_COUNTRY} : QStringList{symbolOf(payload), CATEGORY_DEFAULT});

    const bool counted = payload.Shows(PremiumSkip::NoSharesLabel);
    // The two labels exclude each other: 0 shares shows the first, 1 or more the second.
    noSharesLabel->setActive(counted && payload.Shares < 1);
    sharesLabel->setActive(counted && payload.Shares > 0);
    sharesText->setActive(counted);
    sharesText->setText(QString::number(payload.Shares));
}

}  // namespace UI
