/*
 * Builds a popup from its payload: a copy of the content template in contentFrame and one button
 * for each entry in buttonsFrame. OnInstantiated() does the building, and onLateFrame() then fits
 * the frame to the content. Clicks on the background close the popup only if the payload allows
 * it.
 */
#include "ui/popups/content_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

using UI::PopupButon;
using UI::PopupContent;

namespace UI {

int ContentPopup::Identifier() const { return Game::PopupIdentifier::ContentPopup; }

void ContentPopup::onCreated()
{
    Popup::onCreated();
    backgroundButton->onClick.add({this, &ContentPopup::handleOnBackgroundClick});
    setTicking(true);
}

void ContentPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    if (!given) {
        // The popup stays open without content, and m_backgroundClickCloses keeps its initial
        // true, so a click still closes it.
        Engine::Log::error("Invalid payload provided to popup {0} - {1}", Identifier(), name());
        return;
    }
    m_backgroundClickCloses = given->AllowBackgroundClickClose;
    spawnContent(given->ContentTemplate);
    spawnButtons(given->ButtonsData);
}

void ContentPopup::spawnContent(const Engine::Template& contentTemplate)
{
    m_popupContent = Engine::Scene::instance().copy<PopupContent>(contentTemplate, contentFrame);
}

void ContentPopup::spawnButtons(const std::vector<Payload::ButtonData>& data)
{
    // Clears whatever the row already holds, so that only the payload's buttons remain.
    for (Engine::Behaviour* const old : buttonsFrame->childObjects())
        old->destroy();
    for (const Payload::ButtonData& entry : data) {
        const Engine::Behaviour* const made = Engine::Scene::instance().copy(buttonTemplate, buttonsFrame);
        if (auto* const button = made ? made->get<PopupButon>() : nullptr)
            button->UpdateContent(this, entry);
    }
    buttonsFrame->setActive(!data.empty());
}

void ContentPopup::handleOnBackgroundClick()
{
    if (m_backgroundClickCloses)
        Close();
}

void ContentPopup::onLateFrame(float frameTime)
{
    Popup::onLateFrame(frameTime);
    // A frame of width 0 with content of 600 by 400 is set to 600 by 400. Content that has no
    // width yet leaves it at 0, and the next frame tries again.
    if (m_popupContent && contentFrame->rectSize().width() == 0)
        contentFrame->setSizeDelta(m_popupContent->rectSize());
}

}  // namespace UI
