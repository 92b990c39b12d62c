#pragma once
#include "core/services/service.h"
#include "engine/text/type_name.h"
#include "game/bank/iap_service.h"

namespace Game {

// The catalogue of everything that is sold for money, gathered from one service for each kind of product:
//
//     auto* const store = InAppPurchaseListener::GetService<Game::IAPStoreService>();
//
// It is ready once the store has told its prices. Until then no product has a record, and none is offered.
class InAppPurchaseListener : public virtual Core::IService {
public:
    // That of the running game; nothing without one.
    static InAppPurchaseListener* Instance();
    static bool IsInitialized();
    static bool IsInitializing();

    // Nothing, with an error in the log, when no service is a T.
    template <class T>
    static T* GetService()
    {
        if (const InAppPurchaseListener* const listener = Instance()) {
            for (IAPService* service : listener->IapServices()) {
                if (auto* const found = dynamic_cast<T*>(service))
                    return found;
            }
        }
        reportMissing(Engine::fullTypeName<T>());
        return nullptr;
    }

    // Gathers the catalogue and asks the store for its records, which come later. Refused while it is ready or being
    // prepared; after a failure it may be called again.
    virtual Engine::Task<> Initialize() = 0;
    Engine::Event<> OnInAppListenerInitialized;

    virtual std::vector<IAPService*> IapServices() const = 0;

protected:
    enum class State { Unprepared, Preparing, Ready };
    State state = State::Unprepared;

private:
    static void reportMissing(const QString& type);
};

}  // namespace Game
