#include "portfolio/list/other_player_portfolio_list_flyout.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/market/offers_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "portfolio/list/portfolio_element.h"
#include "portfolio/list/property_rows.h"
#include "ui/lists/pool/row_stack.h"

namespace UI::Screens::Portfolio {

int OtherPlayerPortfolioListFlyout::Identifier() const { return UI::FlyoutIdentifier::OtherPlayerPortfolioFlyout; }

void OtherPlayerPortfolioListFlyout::onCreated()
{
    Flyout::onCreated();
    closeBtn->onClick.add([this] { Close(); });
}

void OtherPlayerPortfolioListFlyout::OnOpened()
{
    Flyout::OnOpened();
    if (const auto payload = payloadAs<Payload>(PayloadData())) {
        SetUp(payload);
    } else {
        loadingOverlay->setActive(false);
        Engine::Log::error(QStringLiteral("No payload for other player flyout"));
    }
}

QString OtherPlayerPortfolioListFlyout::LockKeyOf(const std::optional<Models::Offers::PropertyOffers>& rules,
                                                  int playerLevel, const QString& collectionID)
{
    using Row = PortfolioElementWithoutEstimation;
    if (!rules)
        return Row::UNKNOWN_TIP_KEY;
    const bool byCollection = rules->BlockedCollections.contains(collectionID);
    if (playerLevel < rules->PlayerLevel)
        return byCollection ? Row::BOTH_TIP_KEY : Row::LEVEL_TIP_KEY;
    return byCollection ? QString(Row::COLLECTION_TIP_KEY) : QString();
}

Engine::Task<> OtherPlayerPortfolioListFlyout::SetUp(std::shared_ptr<Payload> payload)
{
    constexpr double FIRST_ROW = 30;
    constexpr double ROOM_FOR_BAR = 200;

    playerName->setOutsideText(payload->Player.Name);
    loadingOverlay->setActive(false);

    const auto rules = std::make_shared<std::optional<Services::IOffersService::ConfigResponse>>();
    const Model::PortfolioViewModel portfolio(payload->Properties);
    const int level = service<Services::IPlayerService>()->CurrentPlayerLevel();
    const auto fill = [payload, level, rules](Behaviour* row, const PoolData& data) {
        const auto known = *rules ? (*rules)->Content : std::nullopt;
        row->get<PortfolioElementWithoutEstimation>()->SetData(
            {.Player = payload->Player,
             .ViewModel = data.Property,
             .AreRulesKnown = rules->has_value(),
             .LockKey = *rules ? LockKeyOf(known, level, data.Property->CollectionID) : QString(),
             .UnlockLevel = known ? known->PlayerLevel : 0,
             .Index = data.ItemIndex});
    };
    const auto showRows = [&] {
        return showProperties(*customObjectPoolD, portfolioElement, FIRST_ROW, portfolio.Properties, fill);
    };
    noProperties->setActive(portfolio.Properties.empty());
    customObjectPoolD->Clear();
    showRows();
    ObjectPool::Dynamic::addRoomBelow(*customObjectPoolD, ROOM_FOR_BAR);

    const Engine::CancellationToken token = CTS().token();
    const auto answer = co_await service<Services::IOffersService>()->GetConfig(token);
    if (token.isCancelled())
        co_return;
    *rules = answer;
    showRows();
}

}  // namespace UI::Screens::Portfolio
