#pragma once
#include "core/settings/settings_key.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "engine/text/date_time.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace UI {

// By what a list is sorted, in whole numbers in the settings.
struct SortingValues {
    enum class SortBy : qint32 {
        No = 0,
        SharesAmount = 1,
        Name = 2,
        PurchaseDate = 3,
        AuctionEnd = 4,
        Value = 5,
        Profit = 6,
        BidPrice = 7,
    };
    enum class Order : qint32 { Ascending = 0, Descending = 1 };

    SortBy SortingRule = SortBy::No;
    Order SortingOrder = Order::Ascending;

    bool IsSortingRuleApplied() const { return SortingRule != SortBy::No; }

    static void Fields(auto& model, auto& field)
    {
        field("SortingRule", model.SortingRule);
        field("SortingOrder", model.SortingOrder);
        // For readers of the stored file; what it says follows from the rule.
        bool applied = model.IsSortingRuleApplied();
        field("IsSortingRuleApplied", applied);
    }
};

// What a list is sorted by for each rule. A rule that is left out keeps the items in their order.
template <class T, class U = qint64>
struct SortingKeys {
    std::function<qint64(const T&)> SharesAmount;
    std::function<QString(const T&)> Name;
    std::function<qint64(const T&)> Value;
    std::function<Engine::DateTime(const T&)> PurchaseDate;
    std::function<Engine::DateTime(const T&)> AuctionEnd;
    std::function<double(const T&)> Profit;
    std::function<qint64(const T&)> BidPrice;
    std::function<U(const T&)> Default;  // without a rule; the smallest first
};

// How one list is sorted. It is saved with every change.
//
//     options = SortingOptionsData::GetData(SettingsKey::PORTFOLIO_SORTING, {this, &PortfolioList::Sort});
//     options->Sort(venues, {.Name = [](const Venue& venue) { return venue.Name; }})
class SortingOptionsData : public SortingValues {
public:
    using SettingsKey = Core::SettingsKey;

    SortingOptionsData(const SettingsKey& saveKey, const Engine::Action<>& onSortChangeCallback)
        : saveKey(saveKey), onSortChange(onSortChangeCallback)
    {
    }
    // As it was saved.
    static std::shared_ptr<SortingOptionsData> GetData(const SettingsKey& sortingSettingsKey,
                                                       const Engine::Action<>& onSortChangeCallback);

    Engine::Stream<bool> IsActiveSorting() const { return isActiveSorting; }

    void SetSortingOrder(SortBy rule, Order order);
    // Calls the list and saves.
    void SortChange();

    // Items with equal keys keep their order. Missing names and values that are no numbers come before all others.
    template <class T, class U = qint64>
    std::vector<T> Sort(const std::vector<T>& source, const std::type_identity_t<SortingKeys<T, U>>& keys) const
    {
        switch (SortingRule) {
        case SortBy::SharesAmount:
            return SortByRuleInOrder(source, keys.SharesAmount, SortingOrder);
        case SortBy::Name:
            return SortByRuleInOrder(source, keys.Name, SortingOrder);
        case SortBy::PurchaseDate:
            return SortByRuleInOrder(source, keys.PurchaseDate, SortingOrder);
        case SortBy::AuctionEnd:
            return SortByRuleInOrder(source, keys.AuctionEnd, SortingOrder);
        case SortBy::Value:
            return SortByRuleInOrder(source, keys.Value, SortingOrder);
        case SortBy::Profit:
            return SortByRuleInOrder(source, keys.Profit, SortingOrder);
        case SortBy::BidPrice:
            return SortByRuleInOrder(source, keys.BidPrice, SortingOrder);
        case SortBy::No:
            break;
        }
        return SortByRuleInOrder(source, keys.Default, Order::Ascending);
    }

    template <class T, class Key>
    static std::vector<T> SortByRuleInOrder(const std::vector<T>& source, const std::function<Key(const T&)>& rule,
                                            Order order)
    {
        if (!rule)
            return source;
        std::vector<Key> keys;
        std::transform(source.begin(), source.end(), std::back_inserter(keys), rule);
        std::vector<std::size_t> places(source.size());
        std::iota(places.begin(), places.end(), 0);
        std::stable_sort(places.begin(), places.end(), [&](std::size_t a, std::size_t b) {
            return order == Order::Ascending ? isBefore(keys[a], keys[b]) : isBefore(keys[b], keys[a]);
        });
        std::vector<T> sorted;
        for (const std::size_t place : places)
            sorted.push_back(source[place]);
        return sorted;
    }

private:
    template <class Key>
    static bool isBefore(const Key& a, const Key& b)
    {
        return a < b;
    }
    static bool isBefore(double a, double b) { return std::isnan(a) ? !std::isnan(b) : a < b; }
    static bool isBefore(const QString& a, const QString& b);

    const SettingsKey& saveKey;
    Engine::Action<> onSortChange;
    Engine::Replay<bool> isActiveSorting;
};

// A list that can be sorted.
class ISortable {
public:
    virtual ~ISortable() = default;
    virtual std::shared_ptr<SortingOptionsData> SortingOptions() const = 0;
};

}  // namespace UI
