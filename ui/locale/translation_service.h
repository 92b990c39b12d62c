/*
 * Declares the interface through which languages and translations are fetched, and its
 * implementation over the backend. Both calls are coroutines that take a cancellation token and
 * yield a response object, which also carries the error of a failed call. The implementation keeps
 * nothing between calls but the base address.
 */
#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "server/models/translations.h"
#include "server/response/service_response.h"

namespace UI {

using LanguagesResponse = Server::HttpResponseWithContent<QList<Server::Translations::Language>>;
using TranslationResponse = Server::HttpResponseWithContent<Server::Translations::Translation>;

// The backend's languages and their texts.
class ITranslationService : public virtual Core::IService {
public:
    virtual Engine::Task<LanguagesResponse> GetLanguages(Engine::CancellationToken token) = 0;
    // `etag` names the file that is there already; the backend always sends the whole one.
    virtual Engine::Task<TranslationResponse> GetTranslationsForLanguage(QString localeCode, QString etag,
                                                                         Engine::CancellationToken token) = 0;
};

class TranslationService : public ITranslationService {
public:
    TranslationService();
    Engine::Task<LanguagesResponse> GetLanguages(Engine::CancellationToken token) override;
    // The strings are taken by value: the coroutine may be suspended past the caller's statement,
    // and a reference could then dangle.
    Engine::Task<TranslationResponse> GetTranslationsForLanguage(QString localeCode, QString etag,
                                                                 Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString TRANSLATIONS_URL;
};

}  // namespace UI
