/*
 * Declares the certificate that follows a purchase. The mirror brings the paperwork, and the other
 * members hold what show made from the latest entry: the price binding and the countdown.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "game/changes.h"
#include "game/portfolio/paperwork_service.h"
#include "portfolio/certificates/certificate_popup.h"
#include "ui/buttons/busy_button.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"

namespace Portfolio {

// After a purchase. It counts down the paperwork, offers to finish it, and closes when it is over.
class PropertyCertificatePopup : public Portfolio::CertificatePopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, paperworkStatus)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, finishButton)
    LAYOUT_PART(UI::TranslatableText, coinsText)

public:
    using Payload = Game::PropertyCertificatePayload;

    static constexpr QLatin1String FINISH_PAPERWORK_KEY{"propertycard_certificate_finish_label"};

    using CertificatePopup::CertificatePopup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void leave() override;
    void leaveForPortfolio() override;

private:
    void show(const std::optional<Game::PaperworkInfo>& paperwork);
    // The ID is taken by value, because a reference could be gone by the time the coroutine
    // resumes.
    Engine::Task<> finish(QString venueID);
    Engine::Task<> timeIsOver();

    // The request is made without the popup's own token.
    UI::ViewMirror<QList<Game::PaperworkInfo>> m_paperwork{
        [] { return service<Game::IPaperworkService>()->GetPaperworkList({}); }, Game::Holds::Shares};
    // Has a value only between OnInstantiated and the first call of show, whose reset destroys it.
    std::optional<UI::BusyButton> m_untilKnown;
    UI::Countdown m_countdown;
    // Keeps the price binding of the latest paperwork; it is assigned anew whenever show finds an
    // entry.
    Engine::Slot m_price;
};

}  // namespace Portfolio
