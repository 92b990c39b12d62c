/*
 * Declares the portfolio section of a profile, which is set again whenever the portfolio changes
 * and closed between visits.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/navigation/identifiers.h"
#include "game/portfolio/other_player_portfolio_payload.h"
#include "ui/text/extended_text.h"

namespace Account {

// How many properties and shares a player has, and the way to their list.
class ProfilePortfolioInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, properties)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(Engine::Button, openPortfolioButton)

public:
    using Properties = QList<Game::Portfolio::Property>;
    using Behaviour::Behaviour;

    void SetCurrent(const Game::Profile::PlayerProfile& player, const Properties& owned);
    void SetOther(const Game::Profile::PlayerProfile& player, const Properties& owned);
    // Empties the texts and disables the button, but leaves its handler on until the next set().
    void Close();

private:
    // Replaces totals and handler together, so a tap lists the same properties that were counted.
    void set(const Game::Profile::PlayerProfile& player, const Properties& owned, Game::FlyoutIdentifier list);

    // The handler now on the button, remembered so that it can be removed.
    Engine::Action<> openList;
};

}  // namespace Account
