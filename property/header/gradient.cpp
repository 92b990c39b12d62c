#include "property/header/gradient.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "ui/styles/collection_tint.h"

namespace Property {

void Gradient::onCreated()
{
    Behaviour::onCreated();
    // Not Qt::transparent, which is black and would turn the colour grey on its way.
    image->setColorBottom(QColor(255, 255, 255, 0));
}

void Gradient::Initialize(const Payload& payload)
{
    const auto tint = [this, id = payload.CollectionID](const Core::BalanceConfig& config) {
        UI::tintByCollection(image, id, config);
    };
    m_configs = service<Core::IConfigsService>()->Configs().subscribe(tint).untilHidden(this);
}

void ScrolledGradient::onEnabled()
{
    Gradient::onEnabled();
    scrollRect->onValueChanged.add({this, &ScrolledGradient::follow});
}

void ScrolledGradient::onDisabled()
{
    Gradient::onDisabled();
    scrollRect->onValueChanged.remove({this, &ScrolledGradient::follow});
}

void ScrolledGradient::follow(const QPointF&)
{
    // Pulled beyond its top, the list would tear the colour off the beam.
    image->setAnchoredPosition(
        {image->anchoredPosition().x(), std::max(0.0, scrollRect->content->anchoredPosition().y())});
}

}  // namespace Property
