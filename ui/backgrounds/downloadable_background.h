#pragma once
#include "engine/object/layout_part.h"
#include "game/map/nft_venue.h"
#include "ui/backgrounds/animated_flag.h"
#include "ui/pictures/picture_load.h"

namespace UI {

// The card picture of a premium venue; that of a country waves as a flag. A placeholder shows until it has arrived, and
// failed downloads are repeated. Its layout is CardBackground.
class DownloadableBackground : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, placeholderBg)
    LAYOUT_PART(UI::AnimatedFlag, premiumFlag)
    LAYOUT_PART(Engine::Image, settableBackground)

public:
    using Behaviour::Behaviour;

    // Categories go by their name id: "category.nftAreaCountry".
    void Initialize(const QString& venueID, const QString& categoryID);
    void Initialize(const QString& categoryID, const std::optional<Game::NFT::Venue>& nftVenueData);
    // Never as a flag. An empty address changes nothing.
    void Initialize(const QString& cardUrl);

private:
    // Answers whether there is nothing more to wait for.
    Engine::Task<bool> loadRecord(QString venueID, Engine::CancellationToken token);
    // For all that one call of Initialize starts; the next one cancels it.
    Engine::CancellationToken begin(const QString& categoryID);
    void show(const Engine::Sprite& picture);

    Engine::CancellationSource m_latest{this};
    bool m_isFlag = false;
    Core::Retry m_records;
    PictureLoad m_load{[this](const Engine::Sprite& picture) { show(picture); }};
};

}  // namespace UI
