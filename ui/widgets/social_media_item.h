#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/look/icon.h"
#include "server/models/remote_config.h"

#include <QQmlListProperty>

namespace UI {

// A link to one of the game's pages, as the remote configuration lists them.
class SocialMediaItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Icon, icon)
public:
    using Engine::Behaviour::Behaviour;
    void Init(const Server::SocialMediaItemConfig& config, const QString& glyph);

private:
    void open();
    Server::SocialMediaItemConfig config;
};

// Which icon a layout gives to an entry.
class SocialMediaIcon : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString key MEMBER key FINAL)
    Q_PROPERTY(QString glyph MEMBER glyph FINAL)
public:
    QString key;
    QString glyph;
};

// The links that are active and have an icon, in the order of the remote configuration.
class SocialMediaItemsList : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(itemPrefab)
    Q_PROPERTY(QQmlListProperty<UI::SocialMediaIcon> socialMediaIcons READ iconsProperty FINAL)
public:
    using Engine::Behaviour::Behaviour;
    // Makes the links anew, as the configuration has them now.
    void Fill();

private:
    QQmlListProperty<SocialMediaIcon> iconsProperty() { return {this, &socialMediaIcons}; }
    QList<SocialMediaIcon*> socialMediaIcons;
};

}  // namespace UI
