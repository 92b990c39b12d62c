#pragma once

namespace Game {

// The object of the scene that greets a returning player with the rent. Nobody is greeted before Initialize().
class IWelcomeBack {
public:
    virtual ~IWelcomeBack() = default;
    virtual void Initialize() = 0;
};

}  // namespace Game
