/*
 * Lays out a group from right to left when the current culture's language is written that way, and
 * follows each change of the texts while enabled.
 */
#include "ui/locale/reading_order.h"

#include "engine/text/culture.h"
#include "engine/ui/layout/groups.h"
#include "ui/locale/localization_manager.h"

#include <QLocale>

namespace UI {

void ReadingOrder::onEnabled()
{
    Behaviour::onEnabled();
    LocalizationManager::OnLocalizationUpdated().add({this, &ReadingOrder::follow});
    // The language may have changed while this was disabled and not listening.
    follow();
}

void ReadingOrder::onDisabled()
{
    LocalizationManager::OnLocalizationUpdated().remove({this, &ReadingOrder::follow});
    Behaviour::onDisabled();
}

void ReadingOrder::follow()
{
    const QLocale language(Engine::Culture::current().language());
    get<Engine::HorizontalGroup>()->setReversed(language.textDirection() == Qt::RightToLeft);
}

}  // namespace UI
