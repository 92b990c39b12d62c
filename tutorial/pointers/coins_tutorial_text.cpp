/*
 * Fills the hint once, when the first player profile is there; the routine is started on creation
 * and not awaited.
 */
#include "tutorial/pointers/coins_tutorial_text.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "ui/locale/filled_with.h"

namespace Tutorial {

void CoinsTutorialText::onCreated()
{
    Behaviour::onCreated();
    fill();
}

Engine::Task<> CoinsTutorialText::fill()
{
    static constexpr int COINS = 15;
    const auto* const player = service<Game::IPlayerService>();
    if (const auto profile = co_await Engine::firstOf(player->PlayerProfileModel())) {
        // Without a profile the key stays unset. The name passes through Markup::plain because it
        // goes into a text.
        text->SetKey(COINS_TUTORIAL_KEY, UI::filledWith(COINS, Engine::Markup::plain(profile->Name)));
    }
}

}  // namespace Tutorial
