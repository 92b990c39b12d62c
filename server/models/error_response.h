#pragma once
#include <QString>

#include <optional>

namespace Server {

// What the backend answers in place of the content when it refuses a request.
struct ErrorResponse {
    QString Reason;
    QString Subcode;
    qint32 Code = 0;

    ErrorResponse() = default;
    explicit ErrorResponse(const QString& message) : Reason(message) {}

    // The player-facing text of a known subcode; null for others, whose reason is shown as it is.
    QString TranslationKey() const;
    QString ToString() const;

    static void Fields(auto& model, auto& field)
    {
        field("reason", model.Reason);
        field("subcode", model.Subcode);
        field("code", model.Code);
    }
};

// The backend's own record of an error, not the page of a gateway.
bool isRefusal(const std::optional<ErrorResponse>& error);

// For the log: empty without an error.
QString textOf(const std::optional<ErrorResponse>& error);

}  // namespace Server
