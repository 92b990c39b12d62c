/*
 * Looks up query values, reads JSON bodies and builds the answers and refusals that handlers
 * return.
 */
#include "sandbox/http/call.h"

namespace Sandbox {

// The first value wins when a name is repeated, and a missing name gives an empty string.
QString Call::queryValue(const QString& name) const { return queryValues(name).value(0); }

QStringList Call::queryValues(const QString& name) const
{
    QStringList values;
    for (const auto& [key, value] : query) {
        if (key == name)
            values.append(value);
    }
    return values;
}

Json Call::json() const { return Engine::readJson<Json>(request.body).value.value_or(Json()); }

Answer Answer::bytes(QByteArray body, QByteArray type)
{
    Answer answer;
    answer.body = std::move(body);
    answer.type = std::move(type);
    return answer;
}

// The status goes out twice: as the HTTP status and as "code" in the body.
Answer refusal(int status, const QString& subcode, const QString& reason)
{
    Answer answer(record({{"reason", reason}, {"subcode", subcode}, {"code", status}}));
    answer.status = status;
    return answer;
}

}  // namespace Sandbox
