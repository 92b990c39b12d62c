#include "server/request/exchange_text.h"

#include "engine/text/http_status.h"

#include <QRegularExpression>

namespace Server {
namespace {

constexpr qsizetype MOST_SHOWN = 10'000;  // bytes of a body
const QString HIDDEN = QStringLiteral("***");
// Of the names of members, parameters and headers that hold a secret.
const QString SECRET_ENDS = QStringLiteral("token|secret|cookie|authorization");

// Leaves the first group of each match. False when the search ended in an error, so that secrets may be left.
bool hide(const QRegularExpression& secret, QString& text)
{
    QString clean;
    qsizetype done = 0;
    QRegularExpressionMatchIterator found = secret.globalMatch(text);
    while (found.hasNext()) {
        const QRegularExpressionMatch match = found.next();
        clean += QStringView(text).mid(done, match.capturedStart() - done);
        clean += match.capturedView(1);
        clean += HIDDEN;
        done = match.capturedEnd();
    }
    clean += QStringView(text).mid(done);
    text = clean;
    return found.isValid();
}

}  // namespace

QString standardPhrase(int status)
{
    static const QRegularExpression wordBegin(QStringLiteral("(?<=[a-z])(?=[A-Z])"));
    return Engine::enumName(Engine::HttpStatus(status)).replace(wordBegin, QStringLiteral(" "));
}

QString withoutSecrets(const QString& text)
{
    static const QString names =
        QStringLiteral("[^\"\\\\?&=#\\s]*+(?<=%1)|latitude|longitude|lat|lng|lon").arg(SECRET_ENDS);
    // The closing quote may be missing: answers that were cut short are the ones that get logged. Where an answer
    // repeats its request in a text, the quotes are escaped.
    // Groups repeat possessively (with a second plus): else each round takes of the stack, which a long text exhausts.
    static const QRegularExpression member(
        QStringLiteral(
            "(\"(?:%1)\\\\*\"\\s*:\\s*)(?:\\\\+\"[^\"]*+\"?|\"(?:\\\\.|[^\"\\\\]++)*+\"?|-?[0-9][-+0-9.eE]*)")
            .arg(names),
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::DotMatchesEverythingOption);
    static const QRegularExpression query(QStringLiteral("([?&](?:%1)=)[^&#\\s]*").arg(names),
                                          QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression bearer(QStringLiteral("(\\bBearer\\W++)[^\\s\"'<&\\\\]+"),
                                           QRegularExpression::CaseInsensitiveOption);
    // In any alphabet, escaped or not. Tried only where a word begins, or a long word would be searched once for each
    // of its letters.
    static const QRegularExpression mail(
        QStringLiteral("(?<!%1)%1+(?:@|%40|\\\\u0040)%1+").arg(QStringLiteral("[^\\s\"'<>()\\[\\]{}:;,/?&=|*]")));
    QString clean = text;
    const bool isClean = hide(member, clean) && hide(query, clean) && hide(bearer, clean) && hide(mail, clean);
    return isClean ? clean : HIDDEN;
}

QString describeExchange(const Exchange& exchange)
{
    const RawHttpResponse& raw = *exchange.Raw;
    const RequestMessage& sent = raw.Request;
    const auto body = [](const QByteArray& bytes) {
        const bool isText = !bytes.isEmpty() && !bytes.contains('\0');  // not what is left of a picture
        // Cleaning all of a long one would stop the game.
        return isText ? QStringLiteral("\nBody:\n") + withoutSecrets(QString::fromUtf8(bytes.left(MOST_SHOWN)))
                      : QString();
    };
    static const QRegularExpression secret(QStringLiteral("(?:%1)$").arg(SECRET_ENDS),
                                           QRegularExpression::CaseInsensitiveOption);
    QString headers;
    for (const auto& [name, value] : raw.Headers) {
        const QString shown = name.contains(secret) ? HIDDEN : withoutSecrets(value);
        headers += QStringLiteral("\n%1: \"%2\"").arg(name, shown);
    }
    if (!headers.isEmpty())
        headers.prepend(QStringLiteral("\nHeaders:"));
    return QStringLiteral("\nRequest\n") + QString::fromLatin1(sent.Method) + u' ' + withoutSecrets(sent.Uri)
           + QStringLiteral("\nHeaders: not available in this client")
           + body(sent.Content ? sent.Content->Bytes : QByteArray())
           + QStringLiteral("\nResponse\nStatusCode: %1-%1").arg(raw.StatusCode) + headers + body(exchange.Body);
}

}  // namespace Server
