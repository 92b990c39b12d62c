/*
 * Builds a list of external links from JSON text in the remote configuration. Fill() reads the
 * entries, clears the former items and copies the prefab for active entries whose id matches an
 * icon of the layout. Init() gives each copy its entry and glyph, and a tap logs the entry's id
 * before its address is opened.
 */
#include "ui/widgets/social_media_item.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/device/outside.h"
#include "engine/json/json.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace UI {

void SocialMediaItem::Init(const Server::SocialMediaItemConfig& entry, const QString& glyph)
{
    config = entry;
    icon->setGlyph(glyph);
    button->setObjectName(config.Id + QStringLiteral("Link"));
    button->setInteractable(config.Active);
    button->onClick.add({this, &SocialMediaItem::open});
}

void SocialMediaItem::open()
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::EXTERNAL_LINK_EVENT,
                              {{AnalyticsLogger::EventParams::EXTERNAL_LINK, config.Id}});
    Engine::Outside::instance().open(config.Url);
}

void SocialMediaItemsList::Fill()
{
    const QString text = Platform::RemoteConfigHandler::Text(Core::RemoteConfigKey::SOCIAL_MEDIA_ITEMS());
    // Text that yields no list counts as an empty one: the old links go and no new ones come.
    const auto socialMediaConfigs = Engine::readJson<QList<Server::SocialMediaItemConfig>>(text.toUtf8())
                                        .value.value_or(QList<Server::SocialMediaItemConfig>());
    // The old items go first, so that a second call does not show the same links twice.
    for (Behaviour* old : childObjects())
        old->destroy();
    for (const Server::SocialMediaItemConfig& config : socialMediaConfigs) {
        if (!config.Active)
            continue;
        // The first icon whose key equals the id is taken; an entry without one is logged and
        // skipped, and the loop goes on.
        const auto icon = std::find_if(socialMediaIcons.begin(), socialMediaIcons.end(),
                                       [&](const SocialMediaIcon* known) { return known->key == config.Id; });
        if (icon == socialMediaIcons.end()) {
            Engine::Log::info(QStringLiteral("Missed Icon for SocialMedia id: ") + config.Id);
            continue;
        }
        if (auto* const item = Engine::Scene::instance().copy<SocialMediaItem>(itemPrefab, this))
            item->Init(config, (*icon)->glyph);
    }
}

}  // namespace UI
