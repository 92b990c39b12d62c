#pragma once
#include "game/portfolio/portfolio_view_model.h"
#include "ui/lists/pool/custom_object_pool_d.h"

namespace Portfolio {

struct PoolData : UI::IPoolDataD {
    Game::PropertyPtr Property;
    int ItemIndex = 0;
};

// Replaces the rows of a list by one for each property, the first `top` units down. `fill` runs whenever one comes into
// view. False when the list held the same venues in this order: then only its rows were filled again.
bool showProperties(UI::CustomObjectPoolD& list, const Engine::Template& row, double top,
                    const std::vector<Game::PropertyPtr>& properties,
                    const std::function<void(Engine::Behaviour* row, const PoolData& data)>& fill);

}  // namespace Portfolio
