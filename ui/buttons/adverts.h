#pragma once

#include <QString>

namespace Engine {
class Button;
}

namespace UI::Adverts {

// The label of an advert button.
QString withVideoSign(const QString& translated);

// Keeps a button off while a video begins that it would leave nothing to pay for.
void waitForVideos(Engine::Button* button);

// Asks for an advert between two things; the advert service decides whether one is shown.
void showInterstitial(const QString& placement);

}  // namespace UI::Adverts
