/*
 * Turns a click on a label into an opened address: finds the link under the pointer, completes its
 * id with AddressOf and hands it to the system. A click beside a link does nothing.
 */
#include "platform/input/link_opener.h"

#include "engine/device/outside.h"
#include "engine/ui/text/label.h"

namespace Platform {

QString LinkOpener::AddressOf(const QString& linkId)
{
    // The whole scheme counts: "httpfoo:" and "http.example.com" have another one, or none.
    const QString scheme = linkId.contains(u':') ? linkId.section(u':', 0, 0).toLower() : QString();
    for (const char* known : {"http", "https", "mailto"}) {
        // The scheme is compared in lower case, but the id is returned as it was written.
        if (scheme == QLatin1String(known))
            return linkId;
    }
    return (linkId.contains(u'@') ? QStringLiteral("mailto:") : QStringLiteral("https://")) + linkId;
}

void LinkOpener::onPointerClick(const Engine::PointerEvent& event)
{
    const auto* const label = get<Engine::Label>();
    if (!label)
        return;
    const QPointF place = label->fromScreen(event.position);
    const QPointF pivot = label->transformOriginPoint();
    // The click is counted upward from the pivot, the label's text downward from its top, so y is
    // turned: pivot 20 and place 5 give 15.
    const QString link = label->linkAt(QPointF(pivot.x() + place.x(), pivot.y() - place.y()));
    if (!link.isEmpty())
        Engine::Outside::instance().open(AddressOf(link));
}

}  // namespace Platform
