/*
 * Writes a raw answer as one line with status and phrase.
 */
#include "server/response/http_response.h"

namespace Server {

QString RawHttpResponse::ToString() const
{
    return QStringLiteral("StatusCode: %1, ReasonPhrase: '%2'").arg(StatusCode).arg(ReasonPhrase);
}

}  // namespace Server
