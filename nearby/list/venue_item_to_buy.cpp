/*
 * Fills one list row from a venue's reactive model and opens the venue on a tap. Initialize stores
 * the payload and followModel ties the texts, icons and button to the model's properties, so later
 * changes reach the row without another Initialize. onEnabled ties them again and onDisabled lets
 * go of them, while the payload stays. All subscriptions sit in one bag that is emptied before it
 * is refilled, which lets Initialize and onEnabled come in either order and as often as needed.
 */
#include "nearby/list/venue_item_to_buy.h"

#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/nft_config.h"
#include "game/nearby/running_trend.h"
#include "ui/navigation/open_venue.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Nearby {
namespace {

// From here on shares cost contracts or come only in cases.
constexpr qint32 STARS_FOR_CONTRACTS = 5;

}  // namespace

void VenueItemToBuy::onEnabled()
{
    Behaviour::onEnabled();
    venueButton->onClick.add({this, &VenueItemToBuy::onItemClick});
    // The payload outlives a disable, so a row that is shown again resumes its venue here. Before
    // the first Initialize there is no model and this does nothing.
    followModel();
}

void VenueItemToBuy::onDisabled()
{
    // Takes off the same object and method pair that onEnabled added; otherwise each new enable
    // would make one tap count once more.
    venueButton->onClick.remove({this, &VenueItemToBuy::onItemClick});
    modelSubscriptions.clear();
    Behaviour::onDisabled();
}

void VenueItemToBuy::Initialize(const Payload& payload)
{
    // Has to come before followModel, which reads the model from here and not from an argument.
    shown = payload;
    // Without a model this is the last word on the button. With one, showStanding decides again
    // from the level lock.
    venueButton->setInteractable(shown.ReactiveModel != nullptr);
    followModel();
    // Checked only after followModel has dropped the old subscriptions, so a row handed a null
    // model no longer follows its previous venue.
    if (!shown.ReactiveModel) {
        Engine::Log::error("Failed to show the Venue item due to venueData is null");
        return;
    }
    // Neighbouring rows alternate between two tiles: index 0 takes list_tile_skill_02, index 1
    // takes list_tile_skill_01, index 2 the first of these again.
    background->LoadSprite(LIST_BUNDLE, LIST_BUNDLE,
                           shown.Index % 2 ? QStringLiteral("list_tile_skill_01")
                                           : QStringLiteral("list_tile_skill_02"));
}

void VenueItemToBuy::followModel()
{
    // Comes before the null check on purpose: a row that loses its model must also lose the
    // handlers, since showIcon reads the model without checking it.
    modelSubscriptions.clear();
    if (!shown.ReactiveModel)
        return;
    const Game::VenueReactiveModel& model = *shown.ReactiveModel;
    modelSubscriptions += model.Name.subscribe([this](const QString& name) { nameText->SetOutsideText(name); });
    modelSubscriptions += model.Address.subscribe([this](const std::optional<Game::Venues::Address>& address) {
        locationText->SetOutsideText(address ? address->GetShortAddress() : QString());
    });
    modelSubscriptions +=
        Engine::combineLatest(model.IsOwned.stream(), model.UnlockedByLevel.stream())
            .subscribe([this](const auto& latest) { showStanding(std::get<0>(latest), std::get<1>(latest)); });
    // The level takes no part in the share text; it is among the sources because showIcon draws
    // it. What else showIcon needs, it reads from the model at that moment.
    modelSubscriptions += Engine::combineLatest(model.Share.AvailableShares.stream(), model.Share.MaxShares.stream(),
                                                model.Level.stream())
                              .subscribe([this](const auto& latest) {
                                  showShares(std::get<0>(latest), std::get<1>(latest));
                                  showIcon();
                              });
    modelSubscriptions += model.IsSpecial.subscribe([this](bool isSpecial) { showKind(isSpecial); });
    modelSubscriptions += Engine::combineLatest(model.IsSpecial.stream(), model.Category.ValuationLevel.stream(),
                                                model.UnlockedByLevel.stream(), model.Share.AvailableShares.stream())
                              .subscribe([this](const auto& latest) {
                                  const auto& [isSpecial, stars, unlockedByLevel, shares] = latest;
                                  // Missing stars and missing shares both count as 0, so unknown
                                  // stars pass but unknown shares keep the mark off. An ordinary
                                  // venue with 4 stars, no lock and 10 shares left gets the mark;
                                  // with 5 stars, a level lock or 0 shares it doesn't.
                                  beginnersMark->setActive(!isSpecial && stars.value_or(0) < STARS_FOR_CONTRACTS
                                                           && !unlockedByLevel && shares.value_or(0) > 0);
                              });
}

void VenueItemToBuy::showIcon()
{
    const Game::VenueReactiveModel& model = *shown.ReactiveModel;
    const QString category = model.Category.NameID.value();
    const bool isSpecial = model.IsSpecial.value();
    // Exactly one of the two icons is active, and only that one is set up below.
    premiumVenueIcon->setActive(isSpecial);
    venueIcon->setActive(!isSpecial);
    if (isSpecial) {
        using Skip = Game::PremiumVenueIconPayload::SkippableElements;
        const auto shares = model.Share.AvailableShares.value();
        // Unknown shares are passed as 0, the same figure as sold out. SkipElements tells the two
        // apart: the no-shares label is skipped while the figure is unknown and left in for a real
        // 0.
        premiumVenueIcon->Setup({.CollectionID = model.Category.CollectionID.value(),
                                 .CategoryNameID = category,
                                 .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(model.Id.value()),
                                 .Tier = model.Extras.NftTier.value().value_or(0),
                                 .IsArea = Game::NFTConfig::CATEGORIES_AREAs.contains(category),
                                 .Shares = shares.value_or(0),
                                 .SkipElements = shares ? Skip::None : Skip::NoSharesLabel});
        return;
    }
    using Decoration = Game::VenueIconPayload::Decoration;
    const bool isOnTrend = Game::RunningTrend::covers(model.Category.Id.value());
    venueIcon->Setup({.CollectionID = model.Category.CollectionID.value(),
                      .CategoryNameID = category,
                      .Level = model.Level.value(),
                      .Valuation = model.Category.ValuationLevel.value(),
                      .TopLeft = isOnTrend ? Decoration::Trend : Decoration::None});
}

void VenueItemToBuy::showStanding(bool isOwned, std::optional<qint32> unlockedByLevel)
{
    // A lock outranks ownership: a venue locked until level 12 shows the lock with 12 and can't be
    // tapped, even if isOwned is true.
    venueButton->setInteractable(!unlockedByLevel);
    if (unlockedByLevel)
        rightText->setText(UI::StringUtils::IconLock + u' ' + QString::number(*unlockedByLevel));
    else if (isOwned)
        rightText->SetKey(OWNED_KEY);
    else
        rightText->setText(QString());
}

void VenueItemToBuy::showShares(std::optional<qint64> available, std::optional<qint64> all)
{
    // An empty optional never equals 0, so the image stays off while the figure is unknown.
    noSharesImage->setActive(available == 0);
    // With 30 of 100 left the text is the styled 30, a slash and 100. Both values go into one arg
    // call, which replaces the markers in a single pass, so a percent sign within the styled first
    // value can't be mistaken for a marker.
    const QString count =
        available ? QStringLiteral("%1/%2").arg(SetShares(available), QString::number(all.value_or(0))) : UI::UNKNOWN;
    sharesText->setText(UI::StringUtils::IconShares + u' ' + count);
}

QString VenueItemToBuy::SetShares(std::optional<qint64> availableShares)
{
    using Core::TextColorStyle;
    return UI::Amounts::shareCount(availableShares.value_or(0), TextColorStyle::Primary);
}

void VenueItemToBuy::showKind(bool isSpecial)
{
    using Core::TextColorStyle;
    using Core::TextMaterialStyle;
    using Core::TextSizeStyle;
    const auto material = isSpecial ? TextMaterialStyle::BodyUppercaseBold : TextMaterialStyle::BodyDefault;
    nameText->SetStyle(material, TextColorStyle::Primary, TextSizeStyle::Normal);
    locationText->SetStyle(material, isSpecial ? TextColorStyle::Positive : TextColorStyle::Dark,
                           TextSizeStyle::Normal);
}

void VenueItemToBuy::onItemClick()
{
    // The handler is attached by onEnabled, which may run before any payload has come.
    if (!shown.ReactiveModel)
        return;
    UI::openVenue(shown.ReactiveModel->Venue(), shown.PurchaseContext, Game::OpenFromContext::List);
}

}  // namespace Nearby
