#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "game/changes.h"
#include "game/portfolio/paperwork_service.h"
#include "portfolio/certificates/certificate_popup.h"
#include "ui/buttons/busy_button.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"

namespace UI::Popups {

// After a purchase. It counts down the paperwork, offers to finish it, and closes when it is over.
class PropertyCertificatePopup : public UI::Popups::CertificatePopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, paperworkStatus)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, finishButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, coinsText)

public:
    using Payload = PropertyCertificatePayload;

    static constexpr QLatin1String FINISH_PAPERWORK_KEY{"propertycard_certificate_finish_label"};

    using CertificatePopup::CertificatePopup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void leave() override;
    void leaveForPortfolio() override;

private:
    void show(const std::optional<Models::Paperwork::PaperworkInfo>& paperwork);
    Engine::Task<> finish(QString venueID);
    Engine::Task<> timeIsOver();

    UI::ViewMirror<QList<Models::Paperwork::PaperworkInfo>> m_paperwork{
        [] { return service<Services::IPaperworkService>()->GetPaperworkList({}); }, Holds::Shares};
    std::optional<Buttons::BusyButton> m_untilKnown;
    Countdown m_countdown;
    Engine::Slot m_price;
    bool m_isFinishing = false;
};

}  // namespace UI::Popups
