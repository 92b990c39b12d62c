#pragma once
#include "server/request/http_request.h"

#include <QString>

namespace Server {

// The usual phrase of a status line, for answers that have none: "Not Found".
QString standardPhrase(int status);

// Request and answer as the log shows them; tokens, secrets and e-mail addresses read ***.
QString describeExchange(const Exchange& exchange);

// The same cleaning for any text that holds addresses or JSON.
QString withoutSecrets(const QString& text);

}  // namespace Server
