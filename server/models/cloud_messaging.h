/*
 * Ties a token to a player id and lists both under keys for a visitor.
 */
#pragma once
#include <QString>

namespace Server {

struct RegisterToken {
    QString PlayerID;
    QString Token;
    static void Fields(auto& model, auto& field)
    {
        field("playerID", model.PlayerID);
        field("token", model.Token);
    }
};

}  // namespace Server
