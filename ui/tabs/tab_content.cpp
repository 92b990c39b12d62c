/*
 * Makes a page's content from a template on demand, then shows or hides it and tells the Tab
 * within. The copy survives closing, so a later opening reuses it.
 */
#include "ui/tabs/tab_content.h"

#include "ui/tabs/tab.h"

namespace UI {

void TabContent::Init(const Payload& payload)
{
    object()->setSizeDelta(QSizeF(payload.Width, 0));
    SetContent(payload.TabPrefab);
}

void TabContent::SetContent(const Engine::Template& prefab)
{
    tabPrefab = prefab;
    if (content)
        content->destroy();
    // Cleared so that InitContent() copies the new template; until then the page has no content.
    content = {};
}

void TabContent::InitContent()
{
    if (!content && !tabPrefab.isEmpty())
        content = Engine::Scene::instance().copy(tabPrefab, this);
}

Tab* TabContent::Content() const { return content ? content->getBelow<Tab>() : nullptr; }

void TabContent::OpenTab()
{
    InitContent();
    if (!content)
        return;
    // Active before the Tab hears of it, so OnTabOpen() works on a shown object.
    content->setActive(true);
    if (Tab* const tab = Content())
        tab->OnTabOpen();
}

void TabContent::CloseTab()
{
    if (!content)
        return;
    content->setActive(false);
    if (Tab* const tab = Content())
        tab->OnTabClose();
}

}  // namespace UI
