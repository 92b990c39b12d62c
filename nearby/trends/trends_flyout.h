#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/flyout/flyout.h"

namespace Nearby {

// The previous, the current and the next trend, a tab each.
class TrendsFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, infoTooltip)
    LAYOUT_PART(Engine::Button, closeBtn)

public:
    static constexpr QLatin1String TOOLTIP_KEY{"trends_info_tooltip"};
    static constexpr QSizeF TIP_SIZE{900, 273};
    static constexpr QPointF TIP_OFFSET{520, 180};

    using Flyout::Flyout;
    int Identifier() const override;

protected:
    void onEnabled() override;

private:
    void onCloseBtnClick() { Close(); }
    void showInfoTooltip();
};

}  // namespace Nearby
