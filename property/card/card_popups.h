#pragma once
#include "server/response/service_response.h"
#include "ui/locale/text_translatable.h"
#include "ui/navigation/popup/failure.h"

#include <QPointF>
#include <QSizeF>

namespace Engine {
class Behaviour;
}

// What the sections of a venue's card tell the player in passing.
namespace UI::New {

// "`request`: `venueId` request failed with code: NotFound".
void showFailedRequest(const QString& request, const QString& venueId, const Server::Response::IHttpResponse& response);
// "NotFound"; empty when no answer came.
QString statusNameOf(const Server::Response::IHttpResponse& response);

struct TipPlace {
    QSizeF Size;
    QPointF Offset;
};
void showTip(const QString& key, UI::LocaleSystem::TextTranslatable::Transformation transformation,
             Engine::Behaviour* target, const TipPlace& place);

}  // namespace UI::New
