#pragma once
#include "http_request.h"

#include <QString>

namespace Server {

// The status's name as one word ("NotFound"), or its number.
QString statusName(int status);
// The usual phrase of a status line: "Not Found".
QString standardPhrase(int status);

// Request and answer as the log shows them; tokens, secrets and e-mail addresses read ***.
QString describeExchange(const Exchange& exchange);

// The same cleaning for any text that holds addresses or JSON.
QString withoutSecrets(const QString& text);

}  // namespace Server
