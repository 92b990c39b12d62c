#include "dashboard/home/profile_content.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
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

namespace UI::Screens::Dashboard::Profile {
namespace {

using GameServices::AnalyticsLogger;

const QString UNKNOWN = QStringLiteral("–");

// For loads whose answers arrive through the services' streams.
template <class Response>
Engine::Task<> tellFailure(Engine::Task<Response> load, Engine::CancellationToken token)
{
    succeeded(co_await load, token);
}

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
    playerService = service<Services::IPlayerService>();
    profitService = service<Services::IProfitService>();

    auto* const press = profileOpen->get<LongPress>();
    press->Period = COPY_PLAYER_ID_DURATION;
    press->OnHeld.add({this, &ProfileContent::copyPlayerId});
    profileOpen->onClick.add([this, press] {
        if (!press->WasHeld())
            OpenProfile();
    });
    takeCash->onClick.add({this, &ProfileContent::CollectRent});
    portfolioSkill->onClick.add({this, &ProfileContent::OnPortfolioSkillOpened});

    playerService->PlayerSkillsModel()
        .subscribe([this](const auto& skills) {
            skill = Auxiliary::firstWith(skills, &Models::Skills::Skill::Name, SKILL_NAME_ID);
        })
        .until(this);
    service<Services::IConfigsService>()
        ->Configs()
        .subscribe([this](const Services::BalanceConfig& config) {
            if (config && config->Skills)
                skillConfig =
                    Auxiliary::firstWith(config->Skills->Name, &Models::Configs::SkillConfig::ID, SKILL_CONFIG_ID);
        })
        .until(this);
}

void ProfileContent::onEnabled()
{
    Tab::onEnabled();
    if (auto* const catalogue = Services::InAppPurchaseListener::Instance())
        catalogue->OnInAppListenerInitialized.add({this, &ProfileContent::loadBundleItems});
}

void ProfileContent::onDisabled()
{
    if (auto* const catalogue = Services::InAppPurchaseListener::Instance())
        catalogue->OnInAppListenerInitialized.remove({this, &ProfileContent::loadBundleItems});
    Tab::onDisabled();
}

void ProfileContent::OnTabOpen()
{
    Tab::OnTabOpen();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_DASHBOARD_PROFILE);
    AnalyticsLogger::AppStartMeasurement().LogComplete();
    if (const QString player = playerService->CurrentPlayerID(); std::exchange(shownPlayer, player) != player)
        profileView.Clear();
    bindWidgets();

    const Engine::CancellationToken token = CTS().token();
    tellFailure(profitService->GetRentExtensions(token), token);
    tellFailure(playerService->GetCurrentPlayerProfile(token), token);
    GetPlayerSummary();
    GetRent();
    tellFailure(playerService->GetSkills(token), token);
    tellFailure(service<Services::IPortfolioService>()->GetPortfolio(token), token);
}

// ---- Showing ----

void ProfileContent::bindWidgets()
{
    Engine::Bag& bound = Disposables();
    PlayerProfileViewModel& profile = profileView.PlayerProfile;
    PlayerSummaryViewModel& summary = profileView.PlayerSummary;
    RentAvailableToCollectViewModel& rent = profileView.RentAvailableToCollect;

    bound += profitService->AvailableRentToCollect().subscribe([&rent](const auto& model) { rent.Update(model); });
    bound += playerService->PlayerProfileModel().subscribe([&profile](const auto& model) { profile.Update(model); });
    bound += playerService->PlayerSummaryModel().subscribe([&summary](const auto& model) { summary.Update(model); });
    bound +=
        Engine::present(service<Services::IPortfolioService>()->PortfolioModel())
            .subscribe([&profile](const auto& properties) { profile.NumberOfProperties = int(properties->size()); });

    bound += Engine::combineLatest(profile.PrimaryAvatarUrl.stream(), summary.Level.stream())
                 .subscribe([this](const auto& both) { showAvatar(std::get<0>(both), std::get<1>(both)); });
    bound += Engine::combineLatest(profile.NumberOfProperties.stream(), profile.PortfolioCapacity.stream())
                 .subscribe([this](const auto& both) {
                     const auto& [count, capacity] = both;
                     const auto known = [](const auto& number) { return number ? QString::number(*number) : UNKNOWN; };
                     portfolioAmountText->setText(QStringLiteral("%1/%2").arg(known(count), known(capacity)));
                 });
    bound += rent.AvailableToCollect.subscribe(
        [this](const auto& amount) { leftToTaken->setText(amount ? Amounts::cash(*amount) : UNKNOWN); });
    bound += summary.PropertyValue.subscribe(
        [this](const auto& value) { empireValueText->setText(value ? Amounts::cash(*value) : UNKNOWN); });
    bound += profile.Name.subscribe([this](const QString& name) { profileName->setOutsideText(name); });
    bound += profile.CountryCode.subscribe([this](const QString& code) { countryText->setOutsideText(code); });
}

void ProfileContent::showAvatar(const QString& url, int level)
{
    if (url.isEmpty()) {
        profileImage->LoadAvatar({}, CTS().token(), level);
    } else if (url == currentUrl && !profileImage->SourceAndSprite().Sprite.isNull()) {
        profileImage->SetLevel(level);
    } else {
        profileImage->LoadAvatar(url, CTS().token(), level);
    }
    currentUrl = url;
}

// ---- Loading ----

Engine::Task<> ProfileContent::GetPlayerSummary()
{
    const Engine::CancellationToken token = CTS().token();
    return tellFailure(measured(AnalyticsLogger::Param::SCREEN_LOAD_DASHBOARD_EMPIRE_VALUE,
                                playerService->GetPlayerSummary(token), token),
                       token);
}

Engine::Task<> ProfileContent::GetRent()
{
    const Engine::CancellationToken token = CTS().token();
    return tellFailure(
        measured(AnalyticsLogger::Param::SCREEN_LOAD_DASHBOARD_RENT, profitService->GetRent(token), token), token);
}

// The answers fill the catalogue's own state.
void ProfileContent::loadBundleItems()
{
    using Catalogue = Services::InAppPurchaseListener;
    Catalogue::GetService<Services::InAppPurchase::IAPStarterPackService>()->GetBundleItems(CTS().token());
    Catalogue::GetService<Services::InAppPurchase::IAPStoreService>()->GetBundleItems(CTS().token());
}

// ---- Buttons ----

void ProfileContent::CollectRent()
{
    const RentAvailableToCollectViewModel& rent = profileView.RentAvailableToCollect;
    const auto payload = std::make_shared<UI::Popups::CollectRentPayload>();
    payload->CashToCollect = rent.AvailableToCollect.value().value_or(0);
    payload->LostCash = rent.Lost.value();
    payload->RecoveryCostCoins = rent.RecoveryCostCoins.value();
    payload->IsOpenedFromDashboard = true;
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::CollectRentPopup, payload);
    // It has grown since the page asked for it, perhaps for hours. The popup follows.
    profitService->GetRent(CTS().token());
}

void ProfileContent::OpenProfile()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::DASHBOARD_PROFILE_CLICKED);
    const auto* const screen = getAbove<ScreenCanvas>();
    ScreensController::Instance()->OpenScreen(
        UI::ScreenIdentifier::ProfileScreen,
        std::make_shared<UI::Screens::Profile::ProfileScreenPayload>(
            playerService->CurrentPlayerID(), UI::ScreenIdentifier(screen->Identifier()), screen->ScreenPayload()));
}

void ProfileContent::copyPlayerId()
{
    showToastOfKey(PLAYER_ID_COPY_TO_CLIPBOARD);
    ClipboardExtension::CopyToClipboard(playerService->CurrentPlayerID());
}

void ProfileContent::OnPortfolioSkillOpened()
{
    ScreensController* const navigator = ScreensController::Instance();
    if (!skill || !skillConfig)
        qCritical("Failed to open Skill flyout due to params");
    else if (skill->Level < skillConfig->Max)
        navigator->EnqueueFlyout(UI::FlyoutIdentifier::SkillFlyout,
                                 std::make_shared<UI::Flyout::SkillFlyoutPayload>(*skill, *skillConfig));
    else
        showTip(MAX_LEVEL_REACHED_KEY, {}, portfolioSkill, {TIP_SIZE, TIP_OFFSET});
}

}  // namespace UI::Screens::Dashboard::Profile
