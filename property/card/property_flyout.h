#pragma once
#include "engine/reactive/operators.h"
#include "platform/analytics/analytics_logger.h"
#include "portfolio/rent/boost_end.h"
#include "property/card/base_flyout.h"
#include "property/card/venue_record.h"
#include "property/header/property_value_info.h"
#include "property/shareholders/shareholders_info.h"
#include "property/shareholders/shareholders_tiers_info.h"

namespace Property {
class ProfitValueInfo;
class SharesValueInfo;

// Base of the six cards of a venue. The payload only names the venue; once the card has slid in, it follows the venue's
// record.
class PropertyFlyout : public Property::BaseFlyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the venue cards")
    LAYOUT_PART(Property::PropertyValueInfo, propertyValueInfo)
    LAYOUT_PART(Property::ShareholdersInfo, shareholdersInfo)
    LAYOUT_PART(Property::ShareholdersTiersInfo, tiersInfo)

public:
    static constexpr QLatin1String SHAREHOLDERS_TITLE_KEY{"buyvenue_shareholders_label"};
    static constexpr QLatin1String SOURCE_SCREEN{"portfolio_card"};

    using PropertyPayload = Game::PropertyPayload;
    using OpenFromContext = Game::OpenFromContext;

    using BaseFlyout::BaseFlyout;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    using Parameters = Platform::AnalyticsLogger::Parameters;
    using Params = Platform::AnalyticsLogger::EventParams;
    using Terms = VenueRecord::Terms;
    using Holding = VenueRecord::Holding;

    void onOpened() override;
    // Names the sections with what they need. Overrides call their base first.
    virtual void follow();
    // `draw` fills a section as soon as all that it needs is known, and again with every change.
    template <class Draw, class... T>
    void section(Draw draw, const Engine::Stream<T>&... needs)
    {
        const auto isMissing = std::make_shared<bool>(true);
        ++m_missing;
        const auto follow = [=, this](const std::tuple<T...>& known) {
            std::apply(draw, known);
            if (std::exchange(*isMissing, false) && --m_missing == 0)
                onComplete();
        };
        Engine::combineLatest(needs...).subscribe(follow).until(this);
    }
    // For analytics, once all sections have been filled.
    virtual Parameters openingParameters() const = 0;

    bool isGone() { return IsClosing() || CTS().isCancelled(); }
    qint64 availableShares() const;
    // Before a trade, with what the player saw when he pressed. Where it doesn't hold, the card shows the new price,
    // and the next tap trades at that.
    Engine::Task<bool> priceStillHolds(Terms shown);

    // --- For the cards of a venue that the player owns shares of
    // The player's shares. When there are none any more the card closes.
    Engine::Stream<std::optional<Holding>> owned();
    void followHolding(SharesValueInfo* value, ProfitValueInfo* profit);
    // The holding's level and its next one, whether or not that is being built.
    struct Levels {
        std::optional<qint64> Current;
        std::optional<qint64> Next;
        std::optional<qint64> NextValuation;
        std::optional<qint64> CostInCash;
        std::optional<Engine::DateTime> BuiltUntil;  // while it is being built
    };
    static Levels levelsOf(const Holding& holding);
    static double dailyProfitPerShare(const Holding& holding);
    Engine::Task<> keepShares(qint64 left);
    Parameters ownedParameters(const QString& sourceScreen) const;

    // Country, city and position, for analytics.
    Parameters placeParameters() const;

    std::shared_ptr<const PropertyPayload> payload;
    std::optional<VenueRecord> record;

private:
    void onComplete();
    void showBody();
    void showShares(SharesValueInfo* section, const Holding& holding, const Terms& terms);
    void showProfit(ProfitValueInfo* section);

    int m_missing = 0;  // sections that have not been filled yet
    bool m_isRefused = false;
    Engine::Slot m_patience;  // until the card shows what there is
    Portfolio::BoostEnd m_boostEnd;
    bool m_hasHeld = false;  // shares of the venue, since it was opened
};

}  // namespace Property
