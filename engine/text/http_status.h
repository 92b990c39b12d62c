/*
 * Names the HTTP status codes and widens the range that enumNames() covers, which would otherwise
 * end at 255.
 */
#pragma once
#include "enum_names.h"

namespace Engine {

// The standard codes; enumName(HttpStatus(404)) gives "NotFound", and a code without a name gives its number.
enum class HttpStatus : int {
    // A name without a number is one above the name before it, so adding or removing one shifts
    // those behind it up to the next given number.
    Continue = 100, SwitchingProtocols, Processing, EarlyHints,
    OK = 200, Created, Accepted, NonAuthoritativeInformation, NoContent, ResetContent, PartialContent, MultiStatus,
    AlreadyReported, IMUsed = 226,
    MultipleChoices = 300, MovedPermanently, Found, SeeOther, NotModified, UseProxy, Unused, TemporaryRedirect,
    PermanentRedirect,
    BadRequest = 400, Unauthorized, PaymentRequired, Forbidden, NotFound, MethodNotAllowed, NotAcceptable,
    ProxyAuthenticationRequired, RequestTimeout, Conflict, Gone, LengthRequired, PreconditionFailed,
    RequestEntityTooLarge, RequestUriTooLong, UnsupportedMediaType, RequestedRangeNotSatisfiable, ExpectationFailed,
    MisdirectedRequest = 421, UnprocessableEntity, Locked, FailedDependency, UpgradeRequired = 426,
    PreconditionRequired = 428, TooManyRequests, RequestHeaderFieldsTooLarge = 431, UnavailableForLegalReasons = 451,
    InternalServerError = 500, NotImplemented, BadGateway, ServiceUnavailable, GatewayTimeout, HttpVersionNotSupported,
    VariantAlsoNegotiates, InsufficientStorage, LoopDetected, NotExtended = 510, NetworkAuthenticationRequired,
};
// The end is exclusive and the highest code is 511. The function must stay in the enumeration's
// namespace, where argument-dependent lookup finds it.
constexpr int enumNamesEnd(HttpStatus) { return 512; }

}  // namespace Engine
