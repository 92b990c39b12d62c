#pragma once
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/icons/venue_icon.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/navigation/flyout/flyout_content.h"

namespace App {

struct Venue : UI::IPoolDataD {
    QString name;
    qint64 value = 0;
    Game::VenueIconPayload icon;
};

// Made up, and the same every time. The categories of the configuration follow each other, in the order of their names.
std::vector<std::shared_ptr<Venue>> sampleVenues(int count);

class VenueRowView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, icon)
    LAYOUT_PART(UI::ExtendedText, title)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(UI::ExtendedText, value)

public:
    using Behaviour::Behaviour;
    void Show(const Venue& venue);
};

// A long list that can be sorted and filtered, as the portfolio's is.
class VenuesSheet : public UI::FlyoutContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, count)
    LAYOUT_PART(UI::CustomObjectPoolD, list)
    LAYOUT_TEMPLATE(row)

public:
    using FlyoutContent::FlyoutContent;
    int Identifier() const override { return Game::FlyoutIdentifier::PortfolioListFlyout; }
    Game::PopupIdentifier SortingFlyoutIdentifier() const override
    {
        return Game::PopupIdentifier::SortPortfolioVenues;
    }
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void onDestroyed() override;

private:
    void fill();

    std::vector<std::shared_ptr<Venue>> m_venues;
    Engine::Bag m_shimmers;
};

}  // namespace App
