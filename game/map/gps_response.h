#pragma once
#include "core/utils/coordinates.h"

#include <QString>

#include <memory>

namespace Game {

enum class ResponseError : int {
    PermissionPostponed = 0,  // refused for now
    PermissionDenied = 1,     // refused for good
    LocationDisabled = 2,     // the device's own switch is off
    ProviderDisabled = 3,
    LocationNull = 4,    // allowed, but there is no position yet
    LocationMocked = 5,  // set by a program, not by a receiver
    DeserializationError = 6,
    Unknown = 7,
    None = 8,
};

struct Messages {
    // Empty for an error that has no text.
    static QString Text(ResponseError error);
};

// What the position service has to say: a position, or why there is none.
struct GPSResponse {
    Core::Coordinates Coordinates;
    ResponseError Error = ResponseError::None;

    bool HasNoErrors() const { return Error == ResponseError::None; }
    QString Message() const { return Messages::Text(Error); }
    // The message, or else the error's name.
    QString Reason() const;
};

// Nothing before the first one. Each is an object of its own, so that equal ones are told as well.
using GPSResponsePtr = std::shared_ptr<const GPSResponse>;

// For streams that leave out repeated responses.
struct GPSResponseComparer {
    bool operator()(const GPSResponsePtr& a, const GPSResponsePtr& b) const
    {
        return a && b ? a->Error == b->Error && a->Coordinates == b->Coordinates : a == b;
    }
};

}  // namespace Game
