#pragma once
#include <QString>

#include <optional>

namespace Engine {
class Label;
}
namespace Server {
struct ErrorResponse;
}

namespace UI {

// A text for the player: as it is, or the key of a translation.
struct MessageText {
    QString Text;
    bool IsTranslationKey = false;

    // What the player is told about a refusal: the text for its subcode, or else the reason that the backend gave, safe
    // to be shown, if he reads English.
    static MessageText Of(const std::optional<Server::ErrorResponse>& error);
    void WriteTo(Engine::Label* label) const;
};

}  // namespace UI
