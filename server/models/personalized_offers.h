/*
 * Describes personalized offers, the blueprints they are laid out with and the nomination that
 * delivers them in order. Nominations holds an ordered map of Offer, and an Offer brings together
 * its blueprint, triggers, images, translations, rewards and pricing. Wire objects of equal shape
 * share one struct through aliases. Criteria and rank are kept as raw JSON instead of getting a
 * struct.
 */
#pragma once
#include "engine/json/json_value.h"
#include "engine/text/date_time.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server::PersonalizedOffers {

// Blueprints are named as on the wire. Their texts are for the log.
struct BlueprintsResponse {
    // Used in the data list below and again inside Offer, so a changed key affects both.
    struct Blueprint {
        struct Config {
            // One slot, in spite of the plural; the list is the member slots of Config, which
            // differs from the type by case alone.
            struct Slots {
                QString id;
                QString type;
                QString reward;
                QString ToString() const;
                static void Fields(auto& model, auto& field)
                {
                    field("id", model.id);
                    field("type", model.type);
                    field("reward", model.reward);
                }
            };
            // Pairs a value with the placement it belongs to. The alias below uses it for
            // translations too, and unlike Image it has no id.
            struct BlueprintImage {
                QString value;
                QString placement;
                QString ToString() const;
                static void Fields(auto& model, auto& field)
                {
                    field("value", model.value);
                    field("placement", model.placement);
                }
            };
            using BlueprintTranslation = BlueprintImage;

            std::optional<QList<Slots>> slots;
            // Images and translations have the same list type, so the key alone tells them apart.
            std::optional<QList<BlueprintImage>> images;
            std::optional<QList<BlueprintTranslation>> translations;
            QString ToString() const;
            static void Fields(auto& model, auto& field)
            {
                field("slots", model.slots);
                field("images", model.images);
                field("translations", model.translations);
            }
        };

        QString id;
        QString name;
        QString code;  // which layout of the client the offer fills
        Engine::DateTime createdAt;
        bool isActive = false;
        std::optional<Config> config;
        QString ToString() const;
        static void Fields(auto& model, auto& field)
        {
            field("id", model.id);
            field("name", model.name);
            field("code", model.code);
            field("createdAt", model.createdAt);
            field("isActive", model.isActive);
            field("config", model.config);
        }
    };

    std::optional<QList<Blueprint>> data;
    static void Fields(auto& model, auto& field) { field("data", model.data); }
};

// Also serves as SlotType and InnerReward. The three are one type, so the compiler won't object
// when one is passed for another.
struct Priority {
    QString Id;
    QString Code;
    QString Name;
    QString Grouping;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("code", model.Code);
        field("name", model.Name);
        field("grouping", model.Grouping);
    }
};
using SlotType = Priority;
using InnerReward = Priority;

struct Trigger {
    QString Id;
    QString Name;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
    }
};

// Doubles as Translation, so Offer's Images and Translations are lists of the same type and could
// be swapped without an error.
struct Image {
    QString Id;
    QString Placement;
    QString Value;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("placement", model.Placement);
        field("value", model.Value);
    }
};
using Translation = Image;

struct Reward {
    QString Id;
    qint32 Quantity = 0;
    // The qualified name is needed because the member would otherwise hide the alias it is
    // declared with; InnerReward and the parts of Pricing do the same.
    std::optional<PersonalizedOffers::SlotType> SlotType;
    QString SlotId;
    std::optional<PersonalizedOffers::InnerReward> InnerReward;
    bool IsActive = false;
    qint32 CoinsEquivalent = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("quantity", model.Quantity);
        field("slotType", model.SlotType);
        field("slotId", model.SlotId);
        // The wire calls this reward, the same word as the enclosing object. The member is named
        // InnerReward, so the key has to be spelled out.
        field("reward", model.InnerReward);
        field("isActive", model.IsActive);
        field("coinsEquivalent", model.CoinsEquivalent);
    }
};

struct Value {
    qint32 InCoins = 0;
    // A double can't hold most decimal fractions exactly: 0.1 + 0.2 is not equal to 0.3. Compare
    // such amounts with a tolerance, and round for display.
    double InGBP = 0;
    static void Fields(auto& model, auto& field)
    {
        field("inCoins", model.InCoins);
        field("inGBP", model.InGBP);
    }
};

// Unrelated to Server::Discount::Price, which has one named currency and two amounts. Here the
// currency is part of the member's name, so another currency would need a new member and a new
// key.
struct Price {
    double InGBP = 0;
    double InUSD = 0;
    QString Product;
    static void Fields(auto& model, auto& field)
    {
        field("inGBP", model.InGBP);
        field("inUSD", model.InUSD);
        field("product", model.Product);
    }
};

// Inside this namespace the name Discount means this struct and hides the namespace
// Server::Discount; reaching that one takes the full Server::Discount.
struct Discount {
    double Offer = 0;
    double Player = 0;
    double Product = 0;
    // Comes from the wire beside the three parts and is not computed from them here, so changing a
    // part leaves it as it was.
    double Final = 0;
    static void Fields(auto& model, auto& field)
    {
        field("offer", model.Offer);
        field("player", model.Player);
        field("product", model.Product);
        field("final", model.Final);
    }
};

struct Pricing {
    // The three parts are optional one by one; a price may come without a value or a discount.
    std::optional<PersonalizedOffers::Value> Value;
    std::optional<PersonalizedOffers::Price> Price;
    std::optional<PersonalizedOffers::Discount> Discount;
    static void Fields(auto& model, auto& field)
    {
        field("value", model.Value);
        field("price", model.Price);
        field("discount", model.Discount);
    }
};

struct Offer {
    QString Id;
    QString Name;
    Engine::DateTime StartDate;
    Engine::DateTime EndDate;
    std::optional<BlueprintsResponse::Blueprint> Blueprint;
    double MinimalDiscount = 0;
    std::optional<PersonalizedOffers::Priority> Priority;
    std::optional<QList<Trigger>> Triggers;
    std::optional<QList<Image>> Images;
    std::optional<QList<Translation>> Translations;
    // The criteria are kept as raw JSON, so this model doesn't fix their inner form.
    std::optional<QList<Engine::RawJson>> Criteria;
    std::optional<QList<Reward>> Rewards;
    bool HasRedemptionLimit = false;
    // Independent of HasRedemptionLimit: nothing here stops the flag from being true while the
    // number is missing, so test the optional as well as the flag.
    std::optional<qint32> RedemptionLimit;
    bool IsActive = false;
    std::optional<PersonalizedOffers::Pricing> Pricing;
    // Raw and not optional; unlike Leaderboards::Ranking::Rank it is not a number to compare
    // directly.
    Engine::RawJson Rank;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("startDate", model.StartDate);
        field("endDate", model.EndDate);
        field("blueprint", model.Blueprint);
        field("minimalDiscount", model.MinimalDiscount);
        field("priority", model.Priority);
        field("triggers", model.Triggers);
        field("images", model.Images);
        field("translations", model.Translations);
        field("criteria", model.Criteria);
        field("rewards", model.Rewards);
        field("hasRedemptionLimit", model.HasRedemptionLimit);
        field("redemptionLimit", model.RedemptionLimit);
        field("isActive", model.IsActive);
        field("pricing", model.Pricing);
        field("rank", model.Rank);
    }
};

struct Nominations {
    QString NominationId;
    // A QMap would sort by key and lose the order: entries sent as z, a would come out as a, z.
    std::optional<Engine::OrderedMap<Offer>> Offers;  // the keys mean nothing, the order counts
    static void Fields(auto& model, auto& field)
    {
        field("nominationId", model.NominationId);
        field("offers", model.Offers);
    }
};

}  // namespace Server::PersonalizedOffers
