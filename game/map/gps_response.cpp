/*
 * Puts a position error into words. Text() holds the fixed sentences, and Reason() falls back to
 * the name of the enum value where there is no sentence.
 */
#include "game/map/gps_response.h"

#include "engine/text/enum_names.h"

namespace Game {

QString Messages::Text(ResponseError error)
{
    switch (error) {
    case ResponseError::PermissionPostponed:
        return QStringLiteral("Please enable location permission to use this feature!");
    case ResponseError::PermissionDenied:
        return QStringLiteral("Please enable location permission in Application settings to use this feature!");
    case ResponseError::LocationDisabled:
        return QStringLiteral("Location is disabled on your phone!");
    case ResponseError::LocationNull:
        return QStringLiteral("There is no location!");
    case ResponseError::LocationMocked:
        return QStringLiteral("Location is mocked");
    case ResponseError::DeserializationError:
        return QStringLiteral("Failed to deserialize location coords!");
    case ResponseError::Unknown:
        return QStringLiteral("Unknown error");
    // Named instead of left to a default, so that a compiler can warn when a new error is not
    // handled here.
    case ResponseError::ProviderDisabled:
    case ResponseError::None:
        break;
    }
    return {};
}

QString GPSResponse::Reason() const
{
    const QString message = Message();
    // PermissionDenied gives its sentence, ProviderDisabled its name. None has no sentence either,
    // so ask HasNoErrors() about success, not this text.
    return message.isEmpty() ? Engine::enumName(Error) : message;
}

}  // namespace Game
