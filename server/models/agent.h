/*
 * Describes the messages about an agent's travel: where it stands, a dispatch, a speed-up paid
 * with coins or an advert, and a travel card. Each record pairs its members with text keys in a
 * static Fields, which hands them one by one to the visitor the caller passes. Both parameters are
 * deduced, so one listing serves a const model that is read and a mutable one that is filled. The
 * records nest: a visitor that meets a member of record type has to go on into that record's own
 * Fields. The advert types only put this namespace's Data into the shared ad reward templates.
 */
#pragma once
#include "engine/text/date_time.h"
#include "server/models/ad_rewards.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Agent {

// Each coordinate is optional on its own, so test both before use: a latitude of 0 lies on the
// equator and is not the same as an absent one.
struct Location {
    std::optional<double> Latitude;
    std::optional<double> Longitude;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("longitude", model.Longitude);
    }
};

struct AgentLocation {
    // Listed under plain "location", not under the member's name.
    std::optional<Location> SettledLocation;
    std::optional<Location> Origin;
    std::optional<Location> CurrentLocation;
    std::optional<Location> Destination;
    // Optional here, while DispatchAgentResponse holds plain dates; code that shares logic between
    // the two must unwrap these first.
    std::optional<Engine::DateTime> DepartureDate;
    std::optional<Engine::DateTime> ArrivalDate;
    QString ShorterBy;
    static void Fields(auto& model, auto& field)
    {
        field("location", model.SettledLocation);
        field("origin", model.Origin);
        field("currentLocation", model.CurrentLocation);
        field("destination", model.Destination);
        field("departureDate", model.DepartureDate);
        field("arrivalDate", model.ArrivalDate);
        field("shorterBy", model.ShorterBy);
    }
};

// Unlike Location this has no absent state: a pair nobody sets reads as the point 0, 0.
struct DispatchLocation {
    double Latitude = 0;
    double Longitude = 0;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("longitude", model.Longitude);
    }
};

struct DispatchAgentBody {
    DispatchLocation Destination;
    // May be left unset, whereas Destination is part of every body and falls back to 0, 0.
    std::optional<DispatchLocation> PlayerLocation;
    static void Fields(auto& model, auto& field)
    {
        field("destination", model.Destination);
        field("playerLocation", model.PlayerLocation);
    }
};

struct DispatchAgentResponse {
    std::optional<Location> Origin;
    std::optional<Location> CurrentLocation;
    std::optional<Location> Destination;
    Engine::DateTime DepartureDate;
    Engine::DateTime ArrivalDate;
    QString ShorterBy;
    static void Fields(auto& model, auto& field)
    {
        field("origin", model.Origin);
        field("currentLocation", model.CurrentLocation);
        field("destination", model.Destination);
        field("departureDate", model.DepartureDate);
        field("arrivalDate", model.ArrivalDate);
        field("shorterBy", model.ShorterBy);
    }
};

struct SpeedUpPrice {
    qint64 Amount = 0;  // coins
    static void Fields(auto& model, auto& field) { field("amount", model.Amount); }
};

struct AfterSpeedUp {
    // The member bears the name of its type, so the type needs the Agent:: prefix; an unqualified
    // Location would change its meaning within the struct, which compilers may reject.
    std::optional<Agent::Location> Location;
    // This key starts with a capital letter, unlike the other keys in this header. Keep it when
    // tidying names.
    static void Fields(auto& model, auto& field) { field("Location", model.Location); }
};

struct SpeedupForCoinsResponse {
    std::optional<Agent::AfterSpeedUp> AfterSpeedUp;
    std::optional<SpeedUpPrice> CoinsCost;
    static void Fields(auto& model, auto& field)
    {
        field("afterSpeedUp", model.AfterSpeedUp);
        // The key says "coinCost", the member CoinsCost; a rename of the member must leave the key
        // alone.
        field("coinCost", model.CoinsCost);
    }
};

// Payload of both Claims and SpeedUpAdvert below, each time wrapped in an optional because it may
// be missing.
struct Data {
    QString PlayerID;
    QString Period;
    static void Fields(auto& model, auto& field)
    {
        field("playerID", model.PlayerID);
        field("period", model.Period);
    }
};

using Claims = AdRewardClaims<std::optional<Data>>;
using SpeedUpAdvert = AdRewardToken<std::optional<Data>>;
using SpeedUpAdvertBody = AdRewardTokenBody;
using PostSpeedUpForAdResponse = AdRewardAnswer;

struct AgentTravelCard {
    QString Id;
    qint32 UsesLeft = 0;
    QString ExpiresAt;  // a date and time
    // Unset and an empty list are two different states.
    std::optional<QStringList> Usages;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("usesLeft", model.UsesLeft);
        field("expiresAt", model.ExpiresAt);
        field("usages", model.Usages);
    }
};

struct PostTravelCard {
    DispatchLocation Destination;
    // The destination goes under "location" here, but under "destination" in DispatchAgentBody.
    static void Fields(auto& model, auto& field) { field("location", model.Destination); }
};

}  // namespace Server::Agent
