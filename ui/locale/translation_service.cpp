/*
 * Fetches the list of languages and the texts of one locale over the game's server connection. The
 * base address is read from the configuration once, in the constructor, and both requests are
 * built on it. Each coroutine sends its request and turns the reply into a typed response. A
 * translation file goes through handleTranslation, which writes the parsed content back to JSON
 * text and keeps the reply's etag beside it.
 */
#include "ui/locale/translation_service.h"

#include "core/session/game_session.h"
#include "engine/text/addresses.h"
#include "engine/text/text_format.h"
#include "server/config/server_connection_config.h"
#include "ui/locale/translations_model.h"

namespace UI {
namespace {

using Server::Translations::Language;
using Server::Translations::Translation;
using File = Table;

TranslationResponse handleTranslation(const Server::IHttpResponse& exchange)
{
    TranslationResponse result(exchange);
    const auto* const answer = Server::parsed<File>(exchange);
    const bool hasBody = answer && answer->Content;
    // Errors alone don't make the call fail: a reply that still has content is used as a
    // translation.
    if (!result.HasNoErrors() && !hasBody) {
        QString reason = answer && answer->Error ? answer->Error->Reason : QString();
        // The backend's own reason is preferred. Without one the text is built from the address
        // and the status, so a 503 ends in "failed with status code: 503"; when there was no
        // response at all the status stays blank.
        if (reason.isEmpty()) {
            const QString status = result.Response ? QString::number(result.StatusCode()) : QString();
            reason = Engine::filled(QStringLiteral("{0} failed with status code: {1}"), result.RequestUri, status);
        }
        result.SetError(Server::CallError::Unspecified, reason);
        return result;
    }
    // A reply with neither errors nor a body ends here too and gives a translation with empty
    // Content.
    Translation translation;
    if (hasBody)
        translation.Content = QString::fromUtf8(Engine::writeJson(*answer->Content, Engine::JsonStyle::Indented));
    if (result.Response)
        translation.Etag = result.Response->Headers.value(QStringLiteral("etag"));
    result.SetContent(translation);
    return result;
}

}  // namespace

TranslationService::TranslationService()
{
    if (const auto* const config = Core::GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        TRANSLATIONS_URL = config->TRANSLATIONS_URL;
}

Engine::Task<LanguagesResponse> TranslationService::GetLanguages(Engine::CancellationToken token)
{
    using Answer = QList<Language>;
    const auto request =
        Core::GameSession::ServerConnection->CreateGet<Answer>(TRANSLATIONS_URL + QStringLiteral("/languages"), token);
    const auto response = co_await request->Send();
    // The parsed answer is already the wanted list, so the converter hands it through unchanged.
    auto result = Server::handleResponse<Answer, Server::CallError, Answer>(
        *response, Server::CallError::Unspecified, [](const Answer& languages) { return languages; });
    co_return result;
}

Engine::Task<TranslationResponse> TranslationService::GetTranslationsForLanguage(QString localeCode, QString etag,
                                                                                 Engine::CancellationToken token)
{
    Q_UNUSED(etag)
    const QString address =
        TRANSLATIONS_URL + QStringLiteral("/translation-file/") + Engine::percentEncoded(localeCode);
    const auto request = Core::GameSession::ServerConnection->CreateGet<File>(address, token);
    const auto response = co_await request->Send();
    co_return handleTranslation(*response);
}

}  // namespace UI
