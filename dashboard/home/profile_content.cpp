/*
 * Fills the home tab from view-model properties and turns its buttons into screens, popups and
 * flyouts. Data goes one way: OnTabOpen() starts the loads, the services publish the answers on
 * their streams, bindWidgets() copies those into profileView, and the widgets follow its
 * properties. The subscriptions for the skill button are made once in onCreated() and last as long
 * as the object, while those of the widgets are made at each opening.
 */
#include "dashboard/home/profile_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/profile_payload.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/iap_store_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/dashboard/skill_flyout_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/portfolio/collect_rent_payload.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "platform/input/clipboard_extension.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Dashboard {
namespace {

using Platform::AnalyticsLogger;
using UI::UNKNOWN;

// For loads whose answers arrive through the services' streams.
template <class Response>
Engine::Task<> tellFailure(Engine::Task<Response> load, Engine::CancellationToken token)
{
    UI::succeeded(co_await load, token);
}

// Times the wait for load under the given name and passes its response through. A load cancelled
// meanwhile is logged as neither complete nor failed, so it counts in neither group.
template <class Response>
Engine::Task<Response> measured(QString name, Engine::Task<Response> load, Engine::CancellationToken token)
{
    const auto measurement = AnalyticsLogger::InitScreenPerformanceMeasurement(name);
    measurement->StartLogging();
    const Response response = co_await load;
    if (token.isCancelled())
        co_return response;
    if (response.HasNoErrors())
        measurement->LogComplete();
    else
        measurement->LogFailed();
    co_return response;
}

}  // namespace

void ProfileContent::onCreated()
{
    Tab::onCreated();
    playerService = service<Game::IPlayerService>();
    profitService = service<Game::IProfitService>();

    // Holding for 2 seconds copies the id. The release after that can still click the button, so
    // WasHeld() keeps that click from opening the profile as well.
    auto* const press = profileOpen->get<LongPress>();
    press->Period = COPY_PLAYER_ID_DURATION;
    press->OnHeld.add({this, &ProfileContent::copyPlayerId});
    profileOpen->onClick.add([this, press] {
        if (!press->WasHeld())
            openProfile();
    });
    takeCash->onClick.add({this, &ProfileContent::collectRent});
    portfolioSkill->onClick.add({this, &ProfileContent::onPortfolioSkillOpened});

    // A list without this skill empties the field, and the skill button then only logs an error.
    playerService->PlayerSkillsModel()
        .subscribe([this](const auto& skills) { skill = Core::firstWith(skills, &Game::Skill::Name, SKILL_NAME_ID); })
        .until(this);
    service<Core::IConfigsService>()
        ->Configs()
        .subscribe([this](const Core::BalanceConfig& config) {
            // A missing config or Skills section leaves the last skillConfig in place.
            if (config && config->Skills)
                skillConfig = Core::firstWith(config->Skills->Name, &Core::SkillConfig::ID, SKILL_CONFIG_ID);
        })
        .until(this);
}

// Listens to the catalogue only while enabled. onDisabled() removes the same pair of object and
// method, so enabling the tab again does not make one event load the bundles twice.
void ProfileContent::onEnabled()
{
    Tab::onEnabled();
    if (auto* const catalogue = Game::InAppPurchaseListener::Instance())
        catalogue->OnInAppListenerInitialized.add({this, &ProfileContent::loadBundleItems});
}

void ProfileContent::onDisabled()
{
    if (auto* const catalogue = Game::InAppPurchaseListener::Instance())
        catalogue->OnInAppListenerInitialized.remove({this, &ProfileContent::loadBundleItems});
    Tab::onDisabled();
}

void ProfileContent::OnTabOpen()
{
    Tab::OnTabOpen();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_DASHBOARD_PROFILE);
    AnalyticsLogger::AppStartMeasurement().LogComplete();
    // exchange() stores the new id and returns the old one, so the view is emptied only when the
    // player has changed; for the same player the last values stay up while the loads run. This
    // has to come before bindWidgets(), which would otherwise start the widgets on another
    // player's values.
    if (const QString player = playerService->CurrentPlayerID(); std::exchange(shownPlayer, player) != player)
        profileView.Clear();
    bindWidgets();

    // None of these tasks is awaited here, so a slow or failed load holds up no other.
    const Engine::CancellationToken token = CTS().token();
    tellFailure(profitService->GetRentExtensions(token), token);
    tellFailure(playerService->GetCurrentPlayerProfile(token), token);
    getPlayerSummary();
    getRent();
    tellFailure(playerService->GetSkills(token), token);
    tellFailure(service<Game::IPortfolioService>()->GetPortfolio(token), token);
}

// ---- Showing ----

void ProfileContent::bindWidgets()
{
    Engine::Bag& bound = Disposables();
    PlayerProfileViewModel& profile = profileView.PlayerProfile;
    PlayerSummaryViewModel& summary = profileView.PlayerSummary;
    RentAvailableToCollectViewModel& rent = profileView.RentAvailableToCollect;

    // The captured references point into profileView, a member, so they stay valid for as long as
    // the tab object lives.
    bound += profitService->AvailableRentToCollect().subscribe([&rent](const auto& model) { rent.Update(model); });
    bound += playerService->PlayerProfileModel().subscribe([&profile](const auto& model) { profile.Update(model); });
    bound += playerService->PlayerSummaryModel().subscribe([&summary](const auto& model) { summary.Update(model); });
    // The lambda dereferences properties, so an absent portfolio has to be filtered out first.
    bound +=
        Engine::present(service<Game::IPortfolioService>()->PortfolioModel())
            .subscribe([&profile](const auto& properties) { profile.NumberOfProperties = int(properties->size()); });

    // Picture and level come from different loads; when either changes, the avatar is updated with
    // the latest of both.
    bound += Engine::combineLatest(profile.PrimaryAvatarUrl.stream(), summary.Level.stream())
                 .subscribe([this](const auto& both) { showAvatar(std::get<0>(both), std::get<1>(both)); });
    // The count comes from the portfolio and the capacity from the profile, so one may be known
    // before the other: 3 properties without a capacity give "3/" followed by UNKNOWN.
    bound += Engine::combineLatest(profile.NumberOfProperties.stream(), profile.PortfolioCapacity.stream())
                 .subscribe([this](const auto& both) {
                     const auto& [count, capacity] = both;
                     const auto known = [](const auto& number) { return number ? QString::number(*number) : UNKNOWN; };
                     portfolioAmountText->setText(QStringLiteral("%1/%2").arg(known(count), known(capacity)));
                 });
    // Zero is a known amount and is printed as cash, but only an amount above zero is highlighted.
    // An unset one shows UNKNOWN in the primary color.
    bound += rent.AvailableToCollect.subscribe([this](const auto& amount) {
        leftToTaken->setText(amount ? UI::Amounts::cash(*amount) : UNKNOWN);
        leftToTaken->SetTextColor(amount && *amount > 0 ? Core::TextColorStyle::Highlight
                                                        : Core::TextColorStyle::Primary);
    });
    bound += summary.PropertyValue.subscribe(
        [this](const auto& value) { empireValueText->setText(value ? UI::Amounts::cash(*value) : UNKNOWN); });
    bound += profile.Name.subscribe([this](const QString& name) { profileName->SetOutsideText(name); });
    bound += profile.CountryCode.subscribe([this](const QString& code) { countryText->SetOutsideText(code); });
}

// A change of level alone keeps the picture and sets just the level. If the url is the same but
// there is no picture, as after a load that brought none, it is loaded again.
void ProfileContent::showAvatar(const QString& url, int level)
{
    if (url.isEmpty()) {
        profileImage->LoadAvatar({}, CTS().token(), level);
    } else if (url == currentUrl && !profileImage->Picture().isNull()) {
        profileImage->SetLevel(level);
    } else {
        profileImage->LoadAvatar(url, CTS().token(), level);
    }
    // Set last, because the comparison above needs the previous url.
    currentUrl = url;
}

// ---- Loading ----

Engine::Task<> ProfileContent::getPlayerSummary()
{
    // The request, its measurement and the failure report share this token, so one cancellation
    // reaches all three.
    const Engine::CancellationToken token = CTS().token();
    return tellFailure(measured(AnalyticsLogger::Param::SCREEN_LOAD_DASHBOARD_EMPIRE_VALUE,
                                playerService->GetPlayerSummary(token), token),
                       token);
}

Engine::Task<> ProfileContent::getRent()
{
    const Engine::CancellationToken token = CTS().token();
    return tellFailure(
        measured(AnalyticsLogger::Param::SCREEN_LOAD_DASHBOARD_RENT, profitService->GetRent(token), token), token);
}

// The answers fill the catalogue's own state.
void ProfileContent::loadBundleItems()
{
    using Catalogue = Game::InAppPurchaseListener;
    Catalogue::GetService<Game::IAPStarterPackService>()->GetBundleItems(CTS().token());
    Catalogue::GetService<Game::IAPStoreService>()->GetBundleItems(CTS().token());
}

// ---- Buttons ----

void ProfileContent::collectRent()
{
    const RentAvailableToCollectViewModel& rent = profileView.RentAvailableToCollect;
    const auto payload = std::make_shared<Game::CollectRentPayload>();
    // The payload takes the values as they are now; an amount that is not known yet goes in as 0.
    payload->CashToCollect = rent.AvailableToCollect.value().value_or(0);
    payload->LostCash = rent.Lost.value();
    payload->RecoveryCostCoins = rent.RecoveryCostCoins.value();
    payload->IsOpenedFromDashboard = true;
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::CollectRentPopup, payload);
    // It has grown since the page asked for it, perhaps for hours. The popup follows.
    profitService->GetRent(CTS().token());
}

void ProfileContent::openProfile()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::DASHBOARD_PROFILE_CLICKED);
    // The profile screen is given the identifier and payload of the screen that this tab sits on,
    // which together tell it where the player came from.
    const auto* const screen = getAbove<UI::ScreenCanvas>();
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::ProfileScreen,
        std::make_shared<Game::ProfileScreenPayload>(
            playerService->CurrentPlayerID(), Game::ScreenIdentifier(screen->Identifier()), screen->ScreenPayload()));
}

// Runs at each tick of the hold, so keeping the button down for 4 seconds copies the id twice.
void ProfileContent::copyPlayerId()
{
    UI::showToastOfKey(PLAYER_ID_COPY_TO_CLIPBOARD);
    Platform::ClipboardExtension::CopyToClipboard(playerService->CurrentPlayerID());
}

// Needs both the player's skill and its config. With a Max of 10, level 9 opens the flyout, while
// level 10 or above only shows a tip at the button.
void ProfileContent::onPortfolioSkillOpened()
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    if (!skill || !skillConfig)
        Engine::Log::error("Failed to open Skill flyout due to params");
    else if (skill->Level < skillConfig->Max)
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::SkillFlyout,
                                 std::make_shared<Game::SkillFlyoutPayload>(*skill, *skillConfig));
    else
        UI::showTip(MAX_LEVEL_REACHED_KEY, {}, portfolioSkill, {TIP_SIZE, TIP_OFFSET});
}

}  // namespace Dashboard
