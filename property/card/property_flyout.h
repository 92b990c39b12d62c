#pragma once
#include "core/session/touches.h"
#include "core/utils/retry.h"
#include "engine/async/task.h"
#include "game/account/player_summary.h"
#include "game/nearby/category_trends.h"
#include "game/portfolio/rent_models.h"
#include "game/property/portfolio_card.h"
#include "game/property/shares.h"
#include "game/property/venue_details.h"
#include "platform/analytics/analytics_logger.h"
#include "portfolio/rent/boost_end.h"
#include "property/card/base_flyout.h"
#include "property/header/property_value_info.h"
#include "property/shareholders/shareholders_info.h"
#include "property/shareholders/shareholders_tiers_info.h"

#include <QSet>

namespace Services {
class IPlayerService;
class IPortfolioService;
class IProfitService;
}  // namespace Services

namespace UI::New {
class ProfitValueInfo;
class SharesValueInfo;
}  // namespace UI::New

namespace UI::New::Property {

// Base of the six cards of a venue. The payload only names the venue: what the card shows comes from the backend, once
// it has slid in and again at each Refresh(). Any model below is absent until its load has succeeded, and outlives
// later failures. Closing the card cancels its token: later answers change nothing and show nothing.
class PropertyFlyout : public UI::New::Property::BaseFlyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the venue cards")
    LAYOUT_PART(UI::New::PropertyValueInfo, propertyValueInfo)
    LAYOUT_PART(UI::New::ShareholdersInfo, shareholdersInfo)
    LAYOUT_PART(UI::New::ShareholdersTiersInfo, tiersInfo)

public:
    static constexpr QLatin1String SHAREHOLDERS_TITLE_KEY{"buyvenue_shareholders_label"};
    static constexpr QLatin1String SOURCE_SCREEN{"portfolio_card"};

    using PropertyPayload = Property::PropertyPayload;
    using OpenFromContext = Property::OpenFromContext;

    using BaseFlyout::BaseFlyout;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    using Parameters = GameServices::AnalyticsLogger::Parameters;
    using Params = GameServices::AnalyticsLogger::EventParams;
    using Tiers = ShareholdersTiersInfo::Tiers;

    // Loads and fills all; again by itself, while a load fails. Needs the payload.
    Engine::Task<> Refresh();
    virtual Engine::Task<> Fill() = 0;
    // The loads of every card, with the value and the shareholders.
    Engine::Task<> FillCommon();
    // Whether the card has had all that it shows.
    virtual bool isComplete() const;
    // And the latest of it.
    bool isUpToDate() const { return m_failedLoads.isEmpty() && isComplete(); }
    void onCreated() override;
    void OnOpened() override;

    // Further loads, for the cards that need them.
    Engine::Task<> GetBuyEstimation();
    Engine::Task<> GetPropertyInfo();
    Engine::Task<> GetDailyEstimation();

    bool isGone() { return IsClosing() || CTS().isCancelled(); }
    // False when the card is gone, and with a line in the log when it lacks what it needs.
    bool canFill(bool hasParams);
    struct Load {
        const char* name;
        Engine::CancellationToken token;
        quint64 question;
    };
    Load begin(const char* name) { return {name, CTS().token(), BackendCalls::nextQuestion()}; }
    // Whether an answer brought something that is news: one that a later load has overtaken is none. Of failures in a
    // row the player hears once.
    template <class E>
    bool loaded(const Load& load, const HttpResponse<E>& response)
    {
        return !load.token.isCancelled() && note(load, response.HasNoErrors(), response.Error);
    }
    qint64 availableShares() const { return shareModel ? shareModel->MaxShares - shareModel->BoughtShares : 0; }
    Models::Portfolio::Price price() const;
    // What the player saw when he pressed.
    struct ShownPrice {
        Models::Portfolio::Price Price;
        std::optional<float> Trend;
        std::optional<Engine::DateTime> End;
    };
    ShownPrice shownPrice() const { return {price(), trend, priceEnd}; }
    // Before a trade. Where it doesn't hold, the card shows the new price, and the next tap trades at that.
    Engine::Task<bool> priceStillHolds(ShownPrice shown);
    void showTiers();

    // --- For the cards of a venue that the player owns shares of
    // When there are none any more the card closes.
    std::optional<Models::Portfolio::ShareHolder> GetCurrentShareholder();
    // The holding's level and its next one, whether or not that is being built.
    struct Levels {
        std::optional<qint64> Current;
        std::optional<qint64> Next;
        std::optional<qint64> NextValuation;
        std::optional<qint64> CostInCash;
        std::optional<Engine::DateTime> BuiltUntil;  // while it is being built
    };
    Levels levels() const;
    double dailyProfitPerShare() const;
    void fillSharesValue(SharesValueInfo* section, qint64 ownShares);
    // Who the top shareholder is names but one line of the profit.
    void fillProfitAndTiers(ProfitValueInfo* section);
    // Once for each opening, however often the card loads again.
    void logCardScreen(const Parameters& parameters);
    void logOwnedCardScreen(const QString& sourceScreen);

    // Country, city and position, for analytics.
    Parameters placeParameters() const;

    Services::IPlayerService* playerService = nullptr;
    Services::IPortfolioService* portfolioService = nullptr;
    Services::IProfitService* profitService = nullptr;

    std::shared_ptr<const PropertyPayload> payload;
    std::optional<Models::Venues::Venue> venue;  // with its level
    std::optional<Models::Shares::Share> shareModel;
    std::optional<QList<Models::Portfolio::ShareHolder>> shareholders;
    std::optional<Models::Portfolio::VenueDetails> venueDetails;
    std::optional<Models::Profit::BuyEstimation> buyEstimation;
    std::optional<Models::Portfolio::GetPortfolioCard::GetPortfolioCard> portfolioPropertyCard;
    std::optional<Models::Profit::Estimate> dailyEstimations;
    std::optional<Tiers> tiers;
    std::optional<Models::Summary::PlayerSummary> summaryModel;
    Models::Categories::CategoriesTrendPtr trendModel;
    std::optional<float> trend;                // when the venue's category was the trend as the card opened
    std::optional<Engine::DateTime> priceEnd;  // of the trend that was known when the price was asked for

private:
    void follow();
    Engine::Task<> load();
    bool note(const Load& load, bool succeeded, const std::optional<Server::Models::ErrorResponse>& error);
    void showParts();
    void fillProfit(ProfitValueInfo* section);
    Engine::Task<> GetVenue();
    Engine::Task<> GetShare();
    Engine::Task<> GetShareholders();
    Engine::Task<> GetVenueDetails();
    ShareholdersInfo::Payload shareholdersPayload() const;

    bool m_isLogged = false;
    bool m_hasHeld = false;  // an earlier load found shares of the player
    quint64 m_askedAt = 0;   // the question that the latest load is
    QSet<QString> m_failedLoads;
    QHash<QString, quint64> m_answered;  // by load, the latest question with an answer
    Auxiliary::Retry m_repeats;
    BoostEnd m_boostEnd;
    Engine::Slot m_tiers;
};

}  // namespace UI::New::Property
