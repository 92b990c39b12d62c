/*
 * Describes the request and the answer of a leaderboard query. Leaderboard derives from Response,
 * so message, echoed request and result sit in the same object as the rankings, and one visit
 * covers both outcomes. A Ranking pairs a player with a rank and a score; the player's own
 * position uses the same type as the list.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server::Leaderboards {

struct RequestArgs {
    QString Type;  // "all", "cities" or "countries"
    static void Fields(auto& model, auto& field) { field("type", model.Type); }
};

// Also the body of a failure.
struct Response {
    QString Msg;
    std::optional<RequestArgs> Request;
    QString Result;
    static void Fields(auto& model, auto& field)
    {
        field("msg", model.Msg);
        field("request", model.Request);
        field("result", model.Result);
    }
};

struct Player {
    QString Avatar;
    QString ID;
    qint32 Level = 0;
    QString Name;
    QString Photo;
    static void Fields(auto& model, auto& field)
    {
        field("avatar", model.Avatar);
        field("id", model.ID);
        field("level", model.Level);
        field("name", model.Name);
        field("photo", model.Photo);
    }
};

struct Ranking {
    // The type is qualified because the member has the same name and hides it inside the struct.
    std::optional<Leaderboards::Player> Player;
    // Optional, unlike Rank, so that a missing earlier rank can be told from 0.
    std::optional<qint32> PreviousRank;
    qint32 Rank = 0;
    std::optional<Engine::BigInteger> Score;
    static void Fields(auto& model, auto& field)
    {
        field("player", model.Player);
        field("previousRank", model.PreviousRank);
        field("rank", model.Rank);
        field("score", model.Score);
    }
};

// A success that carries a result is a failure all the same; the message says why.
struct Leaderboard : Response {
    Engine::DateTime LastLbCountTime;
    Engine::DateTime NextLbExpectedTime;
    // Qualified although the member Ranking comes only on the next line: a class may not use a
    // name and then give it another meaning.
    std::optional<Leaderboards::Ranking> PlayerPosition;
    std::optional<QList<Leaderboards::Ranking>> Ranking;
    QString Type;
    QString Unit;
    static void Fields(auto& model, auto& field)
    {
        // The base list takes the derived model, whose inherited members it can reach. Without
        // this call msg, request and result would be skipped.
        Response::Fields(model, field);
        field("last_lb_count_time", model.LastLbCountTime);
        field("next_lb_expected_time", model.NextLbExpectedTime);
        field("playerPosition", model.PlayerPosition);
        field("ranking", model.Ranking);
        field("type", model.Type);
        field("unit", model.Unit);
    }
};

}  // namespace Server::Leaderboards
