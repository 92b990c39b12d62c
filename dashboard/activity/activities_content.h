#pragma once
#include "core/balance/configs_service.h"
#include "engine/object/layout_part.h"
#include "game/account/activity.h"
#include "game/market/offer.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/loading/loading_indicator.h"
#include "ui/tabs/tab.h"

namespace Dashboard {

// The activity tab: the offers that wait for the player's answer, then what happened in the last month. Opening it
// marks the offers as seen.
class ActivitiesContent : public UI::Tab {
    Q_OBJECT
    QML_NAMED_ELEMENT(DashboardActivities)
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_PART(Engine::Behaviour, emptyNote)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_TEMPLATE(rowHolder)  // an ActivitiesListItemWithContent
    LAYOUT_TEMPLATE(offerRow)
    LAYOUT_TEMPLATE(activityRow)
    LAYOUT_TEMPLATE(failedRow)  // a LoadFailure, below what has come

public:
    using Tab::Tab;

    void OnTabOpen() override;

protected:
    void onCreated() override;

private:
    Engine::Task<> open();
    Engine::Task<> load();
    void setLastSeenDate(const QList<Game::Offers::Offer>& offers);
    void setUp(const QList<Game::Activity>& feed, const QList<Game::Offers::Offer>& offers,
               const Core::BalanceConfig& config, bool isComplete);

    Engine::Property<bool> hasTried{false};  // to load everything
};

}  // namespace Dashboard
