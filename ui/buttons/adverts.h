#pragma once

#include <QString>

namespace UI::Adverts {

// The label of an advert button.
QString withVideoSign(const QString& translated);

// Asks for an advert between two things; the advert service decides whether one is shown.
void showInterstitial(const QString& placement);

}  // namespace UI::Adverts
