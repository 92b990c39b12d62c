#pragma once
#include <QString>

namespace Server::Models::CloudMessaging::Register {

struct RegisterToken {
    QString PlayerID;
    QString Token;
    static void Fields(auto& model, auto& field)
    {
        field("playerID", model.PlayerID);
        field("token", model.Token);
    }
};

}  // namespace Server::Models::CloudMessaging::Register
