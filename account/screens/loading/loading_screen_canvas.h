#pragma once
#include "account/screens/loading/loading_content.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Loading {

// The first screen of every start. It begins anew whenever the backend is back after it was gone.
class LoadingScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(content)  // a LoadingContent

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const ScreenPayloadPtr& payload) override;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void OnRetry();

    Engine::Ref<LoadingContent> loadingContent;
};

}  // namespace UI::Screens::Loading
