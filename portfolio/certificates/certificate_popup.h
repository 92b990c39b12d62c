#pragma once
#include "engine/ui/input/button.h"
#include "game/portfolio/certificate_payload.h"
#include "ui/avatars/player_avatar.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// What all certificates show of the owner and the holding. Its layout is CertificateFrame.
class CertificateView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, propertySharesValueText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, portfolioButton)
    LAYOUT_PART(Engine::Image, backgroundImage)

    // Of ordinary venues; hidden until they are filled.
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::TranslatableText, categoryText)
    LAYOUT_PART(UI::ExtendedText, propertyAddress)
    LAYOUT_PART(UI::ExtendedText, levelText)
    LAYOUT_PART(Engine::Behaviour, levelFact)

public:
    using Behaviour::Behaviour;

    void ShowOwner(const Engine::CancellationToken& token);
    void ShowVenue(const Game::CertificatePayload& venue, const QString& categoryKey, std::optional<qint64> value);
};

// Base of the certificates of ownership.
class CertificatePopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the certificates")
    LAYOUT_PART(Portfolio::CertificateView, view)

public:
    using Popup::Popup;

protected:
    void onCreated() override;

    // With the owner shown; null, with an error in the log, for a payload of another kind.
    template <class T>
    std::shared_ptr<T> accept(const Game::PayloadPtr& payload)
    {
        const auto typed = Game::payloadAs<T>(payload);
        begin(typed != nullptr);
        return typed;
    }
    // The two buttons.
    virtual void leave() { Close(); }
    virtual void leaveForPortfolio() { openPortfolio(); }
    void openPortfolio();

private:
    void begin(bool hasPayload);
};

// After a construction.
class LevelPropertyCertificatePopup : public Portfolio::CertificatePopup {
    Q_OBJECT
    QML_ELEMENT

public:
    using Payload = Game::LevelCertificatePayload;

    using CertificatePopup::CertificatePopup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void leaveForPortfolio() override;
};

}  // namespace Portfolio
