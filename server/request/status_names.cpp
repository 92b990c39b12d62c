/*
 * Turns a status number into words, once as the phrase itself and once as a name without spaces.
 * Both functions read one table, and they differ in what they give for a number that it lacks.
 */
#include "exchange_text.h"

#include <QHash>

namespace Server {
namespace {

const QHash<int, QString>& phrases()
{
    // Built at the first call and kept for the whole run, so handing out a reference to it is
    // fine.
    static const QHash<int, QString> table = {
        {200, QStringLiteral("OK")}, {201, QStringLiteral("Created")}, {202, QStringLiteral("Accepted")},
        {204, QStringLiteral("No Content")}, {206, QStringLiteral("Partial Content")},
        {301, QStringLiteral("Moved Permanently")}, {302, QStringLiteral("Found")}, {303, QStringLiteral("See Other")},
        {304, QStringLiteral("Not Modified")}, {307, QStringLiteral("Temporary Redirect")},
        {308, QStringLiteral("Permanent Redirect")}, {400, QStringLiteral("Bad Request")},
        {401, QStringLiteral("Unauthorized")}, {402, QStringLiteral("Payment Required")}, {403, QStringLiteral("Forbidden")},
        {404, QStringLiteral("Not Found")}, {405, QStringLiteral("Method Not Allowed")},
        {406, QStringLiteral("Not Acceptable")}, {408, QStringLiteral("Request Timeout")}, {409, QStringLiteral("Conflict")},
        {410, QStringLiteral("Gone")}, {411, QStringLiteral("Length Required")}, {412, QStringLiteral("Precondition Failed")},
        {413, QStringLiteral("Request Entity Too Large")}, {415, QStringLiteral("Unsupported Media Type")},
        {422, QStringLiteral("Unprocessable Entity")}, {423, QStringLiteral("Locked")},
        {429, QStringLiteral("Too Many Requests")}, {500, QStringLiteral("Internal Server Error")},
        {501, QStringLiteral("Not Implemented")}, {502, QStringLiteral("Bad Gateway")},
        {503, QStringLiteral("Service Unavailable")}, {504, QStringLiteral("Gateway Timeout")},
        {505, QStringLiteral("Http Version Not Supported")},
    };
    return table;
}

}  // namespace

// A number outside the table gives an empty string, so the caller has to deal with that case.
QString standardPhrase(int status) { return phrases().value(status); }

// 404 gives NotFound and 200 gives OK; 418 is not in the table and gives the text 418, so the
// result is not empty.
QString statusName(int status)
{
    const QString phrase = phrases().value(status);
    // The phrase is copied first, because remove changes the string it is called on.
    return phrase.isEmpty() ? QString::number(status) : QString(phrase).remove(u' ');
}

}  // namespace Server
