#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/tabs/tab.h"

namespace Market {

// What a tab of the messages is made of. Its layout is MessagesList.
class MessagesListParts : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_PART(Engine::Behaviour, topPositionParent)  // stays in sight, below the header or in its place
    LAYOUT_PART(Engine::Behaviour, titleTransform)     // the rows begin below it
    LAYOUT_PART(Engine::Behaviour, emptyList)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Behaviour, loader)  // until the first rows

public:
    using Behaviour::Behaviour;
};

// Base of the tabs of the messages: a list that tells how it is scrolled, so that the header can go with it. A failed
// request is reported even when the tab has closed meanwhile.
class MessagesTab : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the tabs of the messages")
    LAYOUT_PART(Market::MessagesListParts, list)
    LAYOUT_TEMPLATE(rowTemplate)

public:
    static constexpr double TOP_OFFSET_PLAYER_POSITION_WITHOUT_HEADER = -25;
    static constexpr double TOP_OFFSET_PLAYER_POSITION_WITH_HEADER = -250;
    static constexpr double TOP_LIST_ELEMENT_OFFSET = -570;
    static constexpr double BOTTOM_PADDING = 200;
    static constexpr double HEIGHT_OFFSET = 30;

    using Tab::Tab;

    // How far the content has moved up, the change of the normalised position (above 0 toward the top), and the
    // content's height.
    Engine::Event<double, double, double> OnScrolledY;

    void OnTabOpen() override;
    void OnTabClose() override;
    UI::CustomScrollRect* ScrollRect() const { return list->objectPool->ScrollRectElement(); }
    // Back to where the tab was opened.
    void ScrollUp();

protected:
    struct Row {
        double Height = 0;
        std::function<void(Engine::Behaviour* row)> Fill;
    };

    void onCreated() override;
    // Asks for the tab's data and follows it, by Disposables().
    virtual Engine::Task<> load() = 0;
    void showRows(const std::vector<Row>& rows);
    void showFailed();
    // Not between two measured rows: it lays out the scene if anything has changed.
    double scrollWidth() const { return ScrollRect()->content->rectSize().width(); }

private:
    void onScrolled(const QPointF& value);
    void setAnchors(double top);

    double currentScrollValue = 1;
    double initialVerticalPosition = 1;
};

}  // namespace Market
