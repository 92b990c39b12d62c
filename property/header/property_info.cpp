#include "property/header/property_info.h"

#include "core/utils/lookup.h"
#include "game/map/venue.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/text/amounts.h"

namespace UI::New {

QString PropertyDescription::place() const
{
    return Models::Venues::Address{{.City = City, .Country = Country}}.GetShortAddress();
}

VenueIconPayload PropertyDescription::icon() const
{
    using Skip = VenueIconPayload::SkippableElements;
    return {.CollectionID = CollectionID,
            .CategoryID = CategoryID,
            .Level = Level.value_or(0),
            .Valuation = Valuation,
            .SkipElements = Skip::Level | Skip::TopLeft};
}

BundlesLoader::Bundles::Core::AssetType PropertyDescription::building() const
{
    return BundlesLoader::Bundles::Core::AssetType::sprite(
        CITY_MARKERS_BUNDLE_NAME, Engine::filled(QStringLiteral("default.{0:000}.6x"), Level.value_or(0)));
}

void PropertyInfo::onCreated()
{
    Behaviour::onCreated();
    levelButton->onClick.add({this, &PropertyInfo::OnLevelOpened});
}

void PropertyInfo::Initialize(const Payload& newPayload, bool interactable)
{
    payload = newPayload;
    categoryText->SetKey(Auxiliary::textKey(payload.CategoryID));
    setActive(true);
    SetExpand(interactable);
    SetUI();
}

void PropertyInfo::SetExpand(bool interactable)
{
    levelButton->setInteractable(interactable && payload.LevelUpData);
    categoryButton->setInteractable(interactable);
}

bool PropertyInfo::IsLastLevel() const
{
    const auto& next = payload.LevelUpData;
    return !next || next->NextLevel.value_or(0) == 0 || next->EstimatedPropertyValue.value_or(0) == 0;
}

void PropertyInfo::SetUI()
{
    const qint64 shares = countOf(payload.Shares);
    addressText->setOutsideText(payload.place());
    levelText->setText(payload.Level ? QString::number(*payload.Level) : QString());
    sharesText->setText(Amounts::shares(shares, Config::UI::TextColorStyle::Positive));
    levelUpIcon->setActive(std::holds_alternative<OwnedSharesData>(payload.Shares)
                           && shares >= Payload::LEVEL_REQUIREMENT_SHARES && !IsLastLevel());
    venueIcon->Setup(payload.icon());
    levelImage->LoadSprite(payload.building());
}

void PropertyInfo::OnLevelOpened()
{
    const auto level = std::make_shared<Level::PropertyLevelPayload>();
    level->LevelUpData = payload.LevelUpData;
    level->Name = payload.Name;
    level->Country = payload.Country;
    level->City = payload.City;
    level->CollectionID = payload.CollectionID;
    level->CategoryID = payload.CategoryID;
    level->OwnedShares = countOf(payload.Shares);
    level->Level = payload.Level;
    level->Valuation = payload.Valuation;
    level->Latitude = payload.Latitude;
    level->Longitude = payload.Longitude;
    level->OnClosed = payload.OnClosed;
    ScreensController::Instance()->EnqueuePopup(PopupIdentifier::PropertyLevelPopup, level);
}

}  // namespace UI::New
