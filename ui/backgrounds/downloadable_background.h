#pragma once
#include "core/utils/retry.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "game/map/nft_venue.h"
#include "ui/backgrounds/animated_flag.h"

namespace UI {

// The card picture of a premium venue; that of a country waves as a flag. A placeholder shows until it has arrived, and
// failed downloads are repeated. Of several loads the last one to finish is shown. Its layout is CardBackground.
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

    Engine::CancellationSource CTS{this};

private:
    enum class Look { Waiting, Picture, Flag };

    static Look lookOf(const QString& categoryID);
    // Both answer whether there is nothing more to wait for.
    Engine::Task<bool> getNftBackground(QString venueID, QString categoryID);
    Engine::Task<bool> loadbackground(QString backgroundUrl, Look look);
    void load(const QString& url, Look look);
    void show(Look look);

    Engine::Slot m_cacheHold;
    Core::Retry m_downloads;
};

}  // namespace UI
