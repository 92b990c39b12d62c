#pragma once
#include <QtGlobal>

// Kinds of interface elements that configuration assets name. They are written by number into assets and stored
// progress, so a number never changes its meaning.

namespace Core {
// The kind of a part of the interface that an identifier belongs to.
enum class ScreenType : qint32 { None = 0, Default = 1, Popup = 2, Flyout = 3 };
}

namespace Core {
enum class ContentType : qint32 { NONE = 0, PORTFOLIO = 1, NEARBY = 2 };
}

namespace Core {
enum class LoadingIndicatorType : qint32 { Default = 0, List = 1 };
}

namespace Core::Particles {
enum class ParticleType : qint32 {
    CashClickedStationary = 0,
    CoinsClickedStationary = 1,
    InfluenceClickedStationary = 2,
    CashCollectedDynamic = 3,
    CoinsCollectedDynamic = 4,
    InfluenceCollectedDynamic = 5,
};
}
