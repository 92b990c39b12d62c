#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/bank/dashboard_banner.h"
#include "ui/locale/translatable_text.h"
#include "ui/pictures/remote_picture.h"

namespace Dashboard {

// The strip of the current banner, four times as wide as high; hidden without one. It needs a LayoutElement.
class BannerContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::RemotePicture, bannerImage)
    LAYOUT_PART(Engine::Behaviour, bannerTextContainer)
    LAYOUT_PART(UI::TranslatableText, bannerText)
    LAYOUT_PART(Engine::Button, actionButton)

public:
    using Behaviour::Behaviour;

    void ShowBanner(const std::optional<Game::DashboardBanner>& banner);

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void loadPicture();
    void handleClick();

    std::optional<Game::DashboardBanner> currentBanner;
    Engine::CancellationSource CTS{this};
};

}  // namespace Dashboard
