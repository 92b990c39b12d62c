#pragma once
#include "account/screens/loading/loading_content.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Account {

// The first screen of every start. It begins anew whenever the backend is back after it was gone.
class LoadingScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(content)  // a LoadingContent

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onRetry();

    Engine::Ref<LoadingContent> loadingContent;
};

}  // namespace Account
