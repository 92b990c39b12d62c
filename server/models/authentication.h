/*
 * Pairs a player's id with a token and lists both under keys for a visitor.
 */
#pragma once
#include <QString>

namespace Server {

struct UserInfo {
    QString PlayerId;
    QString Token;
    static void Fields(auto& model, auto& field)
    {
        field("playerId", model.PlayerId);
        field("token", model.Token);
    }
};

}  // namespace Server
