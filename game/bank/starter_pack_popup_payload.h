/*
 * Carries what the popup shows of one pack, together with the function that buys it.
 */
#pragma once
#include "engine/async/task.h"
#include "game/bank/starter_packs.h"
#include "game/navigation/payload.h"

#include <functional>

namespace Game {

// The popup that shows one starter pack large.
struct StarterPackPopupPayload : IPopupPayload {
    // The function and the reward are taken by value and moved into the members; the strings and
    // the date are copied, so the payload does not depend on the caller's variables.
    StarterPackPopupPayload(std::function<Engine::Task<bool>(const QString&)> onPurchase,
                            std::optional<Game::StarterPackReward> reward, const QString& starterPackName,
                            const QString& bundleID, const QString& localizedPrice, const Engine::DateTime& expiresAt)
        : OnPurchase(std::move(onPurchase)),
          StarterPackReward(std::move(reward)),
          StarterPackName(starterPackName),
          BundleID(bundleID),
          LocalizedPrice(localizedPrice),
          ExpiresAt(expiresAt)
    {
    }

    // Calling an empty std::function throws, so whoever builds the payload has to supply one.
    std::function<Engine::Task<bool>(const QString& bundleID)> OnPurchase;
    // The member bears the name of its type, which is why the type is written with Game:: here.
    std::optional<Game::StarterPackReward> StarterPackReward;
    QString StarterPackName;  // a key
    QString BundleID;
    QString LocalizedPrice;
    Engine::DateTime ExpiresAt;
};

}  // namespace Game
