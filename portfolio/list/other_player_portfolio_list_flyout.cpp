#include "portfolio/list/other_player_portfolio_list_flyout.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/market/offer_locks.h"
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
    service<Services::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& profile) { isGuest = profile.IsGuest; })
        .until(this);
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

Engine::Task<> OtherPlayerPortfolioListFlyout::SetUp(std::shared_ptr<Payload> payload)
{
    constexpr double FIRST_ROW = 30;
    constexpr double ROOM_FOR_BAR = 200;

    playerName->setOutsideText(payload->Player.Name);
    loadingOverlay->setActive(false);

    const auto rules = std::make_shared<std::optional<Services::IOffersService::ConfigResponse>>();
    const Model::PortfolioViewModel portfolio(payload->Properties);
    const int level = service<Services::IPlayerService>()->CurrentPlayerLevel();
    const auto fill = [this, payload, level, rules](Behaviour* row, const PoolData& data) {
        using Row = PortfolioElementWithoutEstimation;
        Row::Payload shown{.Player = payload->Player,
                           .ViewModel = data.Property,
                           .AreRulesKnown = rules->has_value(),
                           .Index = data.ItemIndex};
        if (*rules && (*rules)->Content) {
            auto locks = Models::Offers::OfferLocks::under(*(*rules)->Content, data.Property->CollectionID, level);
            locks.IsGuest = isGuest;
            shown.LockKey = locks.tipKey(Row::LEVEL_TIP_KEY);
            shown.UnlockLevel = locks.UnlockLevel;
        } else if (*rules) {
            shown.LockKey = Row::UNKNOWN_TIP_KEY;
        }
        row->get<Row>()->SetData(shown);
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
