#include "property/owned/portfolio_property_flyout.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/portfolio/paperwork_service.h"
#include "game/property/portfolio_service.h"
#include "property/header/gradient.h"
#include "ui/navigation/popup/failure.h"

namespace UI::New {

int PortfolioPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::PortfolioPropertyFlyout; }

PortfolioPropertyFlyout::Channel PortfolioPropertyFlyout::channel() const
{
    using GameServices::Analytics::Events;
    return {Property::PurchaseContext::Portfolio, Events::PROPERTY_BUY_PORTFOLIO, Events::SHARE_PRINTING_PORTFOLIO};
}

Engine::Task<> PortfolioPropertyFlyout::Fill()
{
    co_await Engine::whenAll(
        {FillCommon(), GetPropertyInfo(), GetDailyEstimation(), GetPaperworkDetails(), GetBuyEstimation()});
    if (!canFill(isComplete()))
        co_return;
    const auto player = GetCurrentShareholder();
    waitingOffer = player ? std::optional(buyPayload()) : std::nullopt;
    SetPaperwork();
    if (!player)
        co_return;

    propertyInfo->Initialize(description(player->Shares), true);
    fillUpgrades(*player);
    fillSharesValue(sharesInfo, player->Shares);
    fillProfitAndTiers(profitInfo);
    if (!isGone())
        logOwnedCardScreen(Engine::enumName(payload->OpenedFrom));
}

bool PortfolioPropertyFlyout::isComplete() const
{
    return TradingFlyout::isComplete() && portfolioPropertyCard && dailyEstimations;
}

PropertyInfo::Payload PortfolioPropertyFlyout::description(qint64 ownShares)
{
    return {.Name = payload->Name,
            .Country = payload->Address.Country,
            .City = payload->Address.City,
            .Shares = OwnedSharesData{ownShares, shareModel->MaxShares},
            .CollectionID = payload->CollectionID,
            .CategoryID = payload->CategoryName,
            .Level = venue->Level,
            .Latitude = payload->Lat,
            .Longitude = payload->Lon,
            .OnClosed = Engine::guard(this, [this] { Close(); }),
            .LevelUpData = levelUpData(ownShares)};
}

Level::LevelUpPayload PortfolioPropertyFlyout::levelUpData(qint64 ownShares)
{
    const auto valueAt = [&](qint64 sharePrice) { return (Engine::BigInteger(sharePrice) * ownShares).toInt64(); };
    const Levels level = levels();
    const auto& next = portfolioPropertyCard->NextTierDailyEstimations;
    return {.CurrentLevel = level.Current,
            .NextLevel = level.Next,
            .CurrentPropertyValue = valueAt(price().Cash),
            .EstimatedPropertyValue = level.NextValuation ? std::optional(valueAt(*level.NextValuation)) : std::nullopt,
            .CurrentProfit = dailyProfitPerShare(),
            .EstimatedProfitPerShare = next ? std::optional(next->Profit) : std::nullopt,
            .CostInCash = level.CostInCash,
            .BuiltUntil = level.BuiltUntil,
            .VenueID = payload->ID,
            .Category = payload->CategoryName,
            .City = payload->Address.City,
            .Country = payload->Address.Country,
            .Latitude = payload->Lat,
            .Longitude = payload->Lon,
            .Trend = trend.value_or(0),
            .Shares = ownShares,
            .CT = CTS().token()};
}

void PortfolioPropertyFlyout::fillUpgrades(const Models::Portfolio::ShareHolder& player)
{
    // The popup that buys an upgrade may outlive the card.
    const auto refresh = [card = Engine::Ref(this)] {
        if (card)
            return card->RefreshUpgrades();
        return Engine::whenAll(std::vector<Engine::Task<>>());
    };
    const auto fill = [=, this](const Services::BalanceConfig& config) {
        upgradesInfo->setActive(true);
        upgradesInfo->Initialize({.Configs = config->Upgrades ? std::optional(config->Upgrades->ID) : std::nullopt,
                                  .Upgrades = portfolioPropertyCard->Upgrades,
                                  .Data = payload,
                                  .Level = venue->Level,
                                  .Color = scrolledGradient->CollectionColor(),
                                  .Shareholder = player,
                                  .OnRefreshed = refresh});
    };
    followedBalance =
        Engine::present(service<Services::IConfigsService>()->Configs().stream()).subscribe(fill).untilHidden(this);
}

Engine::Task<> PortfolioPropertyFlyout::RefreshUpgrades()
{
    upgradesInfo->StartLoading();
    co_await Refresh();
    upgradesInfo->StopLoading();
}

Engine::Task<> PortfolioPropertyFlyout::GetPaperworkDetails()
{
    const Load load = begin("GetPaperworkDetails");
    const auto response = co_await service<Services::IPaperworkService>()->GetPaperworkList(load.token);
    if (loaded(load, response))
        paperworkInfo = Services::Paperwork::itemOf(response.Content, payload->ID);
}

void PortfolioPropertyFlyout::SetPaperwork()
{
    if (!paperworkInfo) {
        ShowBuySection();
        return;
    }
    buyInfo->Hide();
    paperworkSection->setActive(true);
    paperworkSection->Initialize({.OnCompleteCallback = [this] { return OnPaperworkCompleted(); },
                                  .EndDate = paperworkInfo->Until,
                                  .PaperworkInfo = *paperworkInfo,
                                  .OnSpeedUpCallback = [this] { return OnPaperworkSpeedUp(); },
                                  .OnTimeFinish = [this] { ShowBuySection(); }});
}

void PortfolioPropertyFlyout::ShowBuySection()
{
    paperworkInfo.reset();
    paperworkSection->setActive(false);
    if (const auto offer = std::exchange(waitingOffer, std::nullopt))
        buyInfo->Init(*offer);
}

Engine::Task<> PortfolioPropertyFlyout::OnPaperworkSpeedUp()
{
    co_await GetPaperworkDetails();
    if (isGone())
        co_return;
    if (paperworkInfo)
        paperworkSection->UpdatePaperwork(paperworkInfo->Until, paperworkInfo->FinishCost);
    else
        ShowBuySection();
}

Engine::Task<> PortfolioPropertyFlyout::OnPaperworkCompleted()
{
    const Engine::CancellationToken token = CTS().token();
    if (succeeded(co_await portfolioService->PostCompletePaperwork(payload->ID, token), token))
        ShowBuySection();
}

}  // namespace UI::New
