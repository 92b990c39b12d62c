#pragma once
#include "ui/lists/scroll/drag_handler.h"
#include "ui/tabs/tab_strip.h"

namespace UI {

// Lets a page step to its neighbours.
class IRuntimeTabsGroup {
public:
    virtual ~IRuntimeTabsGroup() = default;
    virtual void OpenNextTab() = 0;
    virtual void OpenPreviousTab() = 0;
};

struct RuntimeTabsGroupPayload {
    RuntimeTabsGroupPayload(std::vector<TabConfig> configs, int defaultTabIndex)
        : Configs(std::move(configs)), DefaultTabIndex(defaultTabIndex)
    {
    }
    virtual ~RuntimeTabsGroupPayload() = default;

    const std::vector<TabConfig> Configs;
    const int DefaultTabIndex;
};

struct RuntimeTabContentPayload {
    virtual ~RuntimeTabContentPayload() = default;
};

// A page of such a group. It is always live; it is only told when it is opened and closed.
class RuntimeTabContent : public Engine::Behaviour, public UI::ITabPage {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of pages")

public:
    using Behaviour::Behaviour;

    std::shared_ptr<RuntimeTabContentPayload> TabPayload;
    IRuntimeTabsGroup* TabsGroup = nullptr;

    void Init(IRuntimeTabsGroup* group, std::shared_ptr<RuntimeTabContentPayload> payload, double width);
    void OpenTab() override { onContentOpened(); }
    void CloseTab() override { onContentClosed(); }

protected:
    virtual void onContentOpened() = 0;
    virtual void onContentClosed() = 0;
    // The payload as the page knows it; nothing when it is of another kind.
    template <class T>
    std::shared_ptr<T> payload() const
    {
        return std::dynamic_pointer_cast<T>(TabPayload);
    }
};

// Tabs that are known only while the program runs. The group lies inactive in the layout until Init() hands it its tabs
// and shows it; a subclass says what each page gets. They are built once. Next and previous go round.
class RuntimeTabsGroup : public UI::TabStrip, public IRuntimeTabsGroup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of groups")

public:
    using TabStrip::TabStrip;

    void Init(std::shared_ptr<RuntimeTabsGroupPayload> payload);
    void SetDefaultTab(int index) { defaultTabToOpen = std::clamp(index, 0, TabsCount()); }
    void OpenTab(int index) override;
    void OpenNextTab() override { step(1); }
    void OpenPreviousTab() override { step(-1); }

protected:
    void onEnabled() override;
    void onDisabled() override;
    // One for each tab.
    virtual std::vector<std::shared_ptr<RuntimeTabContentPayload>> tabContentPayloads() = 0;

private:
    void build(double width);
    void step(int by);

    std::shared_ptr<RuntimeTabsGroupPayload> payload;
    DragHandler* dragHandler = nullptr;
};

}  // namespace UI
