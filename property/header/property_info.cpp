/*
 * Turns a venue's description into the head of a card and into the data of the level popup.
 * Initialize stores the payload first, because the steps after it, and later the button press,
 * read it from there.
 */
#include "property/header/property_info.h"

#include "core/utils/lookup.h"
#include "game/map/venue.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/text/amounts.h"

namespace Property {

QString PropertyDescription::Place() const
{
    return Game::Venues::Address{{.City = City, .Country = Country}}.GetShortAddress();
}

Game::VenueIconPayload PropertyDescription::Icon() const
{
    using Skip = Game::VenueIconPayload::SkippableElements;
    // An unknown level is passed as 0, and the icon is told to skip its level element.
    return {.CollectionID = CollectionID,
            .CategoryNameID = CategoryNameID,
            .Level = Level.value_or(0),
            .Valuation = Valuation,
            .SkipElements = Skip::Level | Skip::TopLeft};
}

Core::AssetType PropertyDescription::Building() const
{
    // The level is padded to three digits: 7 gives "default.007.6x", and an unknown level gives
    // "default.000.6x".
    return Core::AssetType::Sprite(CITY_MARKERS_BUNDLE_NAME,
                                   Engine::filled(QStringLiteral("default.{0:000}.6x"), Level.value_or(0)));
}

void PropertyInfo::onCreated()
{
    Behaviour::onCreated();
    levelButton->onClick.add({this, &PropertyInfo::onLevelOpened});
}

void PropertyInfo::Initialize(const Payload& newPayload, bool interactable)
{
    payload = newPayload;
    categoryText->SetKey(Core::textKey(payload.CategoryNameID));
    setActive(true);
    SetExpand(interactable);
    setUI();
}

// The level button also needs level-up data, which the popup is built from; the category button
// does not. The payload must therefore be stored before this is called.
void PropertyInfo::SetExpand(bool interactable)
{
    levelButton->setInteractable(interactable && payload.LevelUpData);
    categoryButton->setInteractable(interactable);
}

// A next level or an estimated value that is missing or zero counts as no next level. Next level 5
// without an estimated value therefore still gives true.
bool PropertyInfo::IsLastLevel() const
{
    const auto& next = payload.LevelUpData;
    return !next || next->NextLevel.value_or(0) == 0 || next->EstimatedPropertyValue.value_or(0) == 0;
}

void PropertyInfo::setUI()
{
    const qint64 shares = Game::countOf(payload.Shares);
    addressText->SetOutsideText(payload.Place());
    levelText->setText(payload.Level ? QString::number(*payload.Level) : QString());
    sharesText->setText(UI::Amounts::shares(shares, Core::TextColorStyle::Positive));
    // The kind of shares is checked as well as their number, because countOf accepts either kind.
    // Owning 500 shares is enough, provided there is a next level.
    levelUpIcon->setActive(std::holds_alternative<OwnedSharesData>(payload.Shares)
                           && shares >= Payload::LEVEL_REQUIREMENT_SHARES && !IsLastLevel());
    venueIcon->Setup(payload.Icon());
    levelImage->LoadSprite(payload.Building());
}

void PropertyInfo::onLevelOpened()
{
    // The popup is queued with a payload of its own, so filling this block anew does not replace
    // what the popup was given.
    const auto level = std::make_shared<Game::PropertyLevelPayload>();
    level->LevelUpData = payload.LevelUpData;
    level->Name = payload.Name;
    level->Country = payload.Country;
    level->City = payload.City;
    level->CollectionID = payload.CollectionID;
    level->CategoryNameID = payload.CategoryNameID;
    level->OwnedShares = Game::countOf(payload.Shares);
    level->Level = payload.Level;
    level->Valuation = payload.Valuation;
    level->Latitude = payload.Latitude;
    level->Longitude = payload.Longitude;
    level->OnClosed = payload.OnClosed;
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::PropertyLevelPopup, level);
}

}  // namespace Property
