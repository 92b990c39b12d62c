/*
 * Fills the gallery's widgets with fixed values and ties its buttons to the navigator. Sample and
 * AvatarSample write into the components beside or below them once started. IconGrid makes its
 * icons on creation from a template, with payloads from premiumVenues() or sampleVenues(). Opener
 * and LanguageChoice add a handler to the button that they share an object with. What each does is
 * chosen by properties from the layout, which have to be set before these hooks read them.
 */
#include "app/gallery/samples.h"

#include "app/gallery/venues_sheet.h"
#include "core/config/artwork/venue_icons_config.h"
#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "engine/device/launch.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/avatars/player_avatar.h"
#include "ui/bars/bar_button.h"
#include "ui/buttons/ad_button.h"
#include "ui/buttons/price_input_with_buttons.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/toast.h"
#include "ui/navigation/screens_controller.h"
#include "ui/particles/particle_templates.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/popups/content_popup.h"
#include "ui/popups/rate_us_popup.h"
#include "ui/popups/tip_popup.h"
#include "ui/text/string_utils.h"

using Game::PopupIdentifier;
using UI::LocalizationManager;

namespace App {
namespace {

// Shows the forms of a premium icon next to each other: the five tiers, a collection, shares
// alone, and areas with and without a marker. A field that is left out keeps the payload's
// default, as the shares of tier 3 do. Named fields must stand in the order in which the payload
// declares them, or this does not compile.
std::vector<Game::PremiumVenueIconPayload> premiumVenues()
{
    return {{.CategoryNameID = "category.nftTrainStationPremium", .Tier = 1, .Shares = 120},
            {.CategoryNameID = "category.nftHqPremium", .Tier = 2, .Shares = 8},
            {.CategoryNameID = "category.nftAirportPremium", .Tier = 3},
            {.CategoryNameID = "category.nftHistoricSitePremium", .Tier = 4, .Shares = 1000},
            {.CategoryNameID = "category.nftParliamentPremium", .Tier = 5, .Shares = 45},
            {.CollectionID = "collection.premium", .CategoryNameID = "category.monumentLandmark", .Shares = 3},
            {.Shares = 60},
            {.AreaMarkerName = "area_city", .IsArea = true, .Shares = 500},
            {.AreaMarkerName = "area_country", .IsArea = true},
            {.IsArea = true, .Shares = 12}};
}

}  // namespace

void Sample::onStarted()
{
    Behaviour::onStarted();
    // The kind has to match the object: each case asks for another component there, such as a
    // Button for Discount or an AdButton for Advert. Only Amounts searches below the object and
    // fills as many bar buttons as it finds.
    switch (m_kind) {
    case Discount:
        Core::ButtonExtensions::setDiscount(get<Engine::Button>(), UI::StringUtils::IconCoins, 100, 80, true);
        break;
    case Advert:
        get<UI::AdButton>()->Initialize({{"FreeCoins"}, "action_claim", {}});
        break;
    case Amounts:
        for (const auto* const value : getAllBelow<UI::BarButton>())
            value->text->setText("1,250");
        break;
    case Price:
        get<UI::PriceInputWithButtons>()->SetValueLimits(100, 1'000'000, 2500);
        break;
    case Currencies:
        // All four places are filled by one call, so a percent sign within an icon's text cannot
        // be taken for a later place.
        get<Engine::Label>()->setText(QStringLiteral("%1 120     %2 4,500     %3 35     %4 8")
                                          .arg(UI::StringUtils::IconShares, UI::StringUtils::IconCash,
                                               UI::StringUtils::IconCoins, UI::StringUtils::IconInfluence));
        break;
    case TypedName:
        get<UI::EmojiExtendedText>()->SetOutsideText("A player's name: <b>Ada</b> 🎉");
        break;
    }
}

void AvatarSample::onStarted()
{
    Behaviour::onStarted();
    // The %1 stays open here and takes the face in the next line.
    const QString address = Engine::Launch::current().backend.value("PICTURES") + "/tarvenor-go/avatars/%1.png";
    // Without a face the avatar gets an empty address, not one that ends in "/.png".
    get<UI::PlayerAvatar>()->LoadAvatar(m_face.isEmpty() ? QString() : address.arg(m_face), {}, m_level);
}

// What QML assigns to these properties comes after the constructor and replaces the values set
// here.
IconGrid::IconGrid()
{
    setCellSize({150, 165});
    setSpacing({36, 24});
    setAlign(UpperCenter);
}

void IconGrid::onCreated()
{
    GridGroup::onCreated();
    Engine::Scene& scene = Engine::Scene::instance();
    // The template decides what the grid shows. If it has a premium icon, the grid makes the ten
    // payloads from above, and the property for the most icons plays no part.
    if (scene.sample<Game::IPremiumVenueIcon>(icon)) {
        for (const Game::PremiumVenueIconPayload& payload : premiumVenues())
            scene.copy<Game::IPremiumVenueIcon>(icon, this)->Setup(payload);
        return;
    }
    // The default count. With m_most at 0 each configured category appears once; a number above
    // this one starts again with the first category.
    const qsizetype all = Core::GameSession::Configs().GetConfig<Core::VenueIconsConfig>()->CategoryToIcon().size();
    for (const auto& venue : sampleVenues(m_most > 0 ? m_most : int(all)))
        scene.copy<Game::IVenueIcon>(icon, this)->Setup(venue->icon);
}

void Opener::onCreated()
{
    Behaviour::onCreated();
    // The target is read at the press and not here, so a change of the property in between takes
    // effect.
    get<Engine::Button>()->onClick.add({this, &Opener::open});
}

void Opener::open()
{
    UI::ScreensController& navigator = *UI::ScreensController::Instance();
    const QString hint = "collection_offer_locked_label";
    switch (m_target) {
    case Venues:
        navigator.EnqueueFlyout(Game::FlyoutIdentifier::PortfolioListFlyout);
        break;
    case Content: {
        // Both buttons of the popup share this handler, which works on the popup that it is given
        // and so needs nothing from the Opener.
        const auto close = [](UI::Popup* popup) { popup->Close(); };
        const std::vector<UI::ContentPopup::Payload::ButtonData> buttons{{"Later", close}, {"Fine", close}};
        navigator.EnqueuePopup(PopupIdentifier::ContentPopup,
                               std::make_shared<UI::ContentPopup::Payload>(m_content, buttons, true));
        break;
    }
    case RateUs:
        navigator.EnqueuePopup(PopupIdentifier::RateUsPopup);
        break;
    case Toast:
        navigator.EnqueueToast(PopupIdentifier::Toast, std::make_shared<UI::Toast::Payload>(hint, true));
        break;
    case Tip:
        navigator.EnqueuePopup(PopupIdentifier::TipPopup, std::make_shared<UI::TipPopup::Payload>(
                                                              hint, object(), QSizeF(560, 170), QPointF(0, 170)));
        break;
    // The braces are needed: without them the later labels could not jump past the variables that
    // are initialized here.
    case Burst: {
        const auto& particles = *UI::Particles::UIParticleController::OfSession;
        const auto type = Core::Particles::ParticleType::CashCollectedDynamic;
        // Read at the press, so the particle flies from where this button is now to where the
        // target for its type is now.
        const QPointF end = particles.Positions.at(type)->screenPosition();
        particles.ExecuteParticle(type, std::make_shared<UI::DynamicParticle>(screenPosition(), end));
        break;
    }
    }
}

void LanguageChoice::onCreated()
{
    Behaviour::onCreated();
    get<Engine::Button>()->onClick.add({this, &LanguageChoice::choose});
}

// Looks the code up among the known languages, because SetLanguage() takes the whole entry. A code
// that is not in the list changes nothing.
void LanguageChoice::choose()
{
    for (const LocalizationManager::Language& language : LocalizationManager::Languages()) {
        if (language.Code == m_code)
            LocalizationManager::SetLanguage(language);
    }
}

}  // namespace App
