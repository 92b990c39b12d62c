#pragma once
#include "core/assets/asset_types.h"
#include "engine/object/scene.h"

namespace UI {

using Core::AssetType;

// One tab: its button in the header, and what its page shows.
struct TabConfig {
    AssetType IconOn;  // of the button while it is chosen, and while it is not
    AssetType IconOff;
    Engine::Template TabButton;  // with a BaseTabButton
    Engine::Template Content;    // a Tab
};

// The same in a layout:
//     tabsList: [TabEntry { iconOn: "Bundles/..."; tabButton: TabButton { ... }; content: RankingTab { ... } }]
class TabEntry : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString iconOn MEMBER iconOn FINAL)
    Q_PROPERTY(QString iconOff MEMBER iconOff FINAL)
    Q_PROPERTY(QQmlComponent* tabButton MEMBER tabButton FINAL)
    Q_PROPERTY(QQmlComponent* content MEMBER content FINAL)

public:
    TabConfig Config() const { return {AssetType::fromText(iconOn), AssetType::fromText(iconOff), tabButton, content}; }

private:
    QString iconOn;
    QString iconOff;
    QQmlComponent* tabButton = nullptr;
    QQmlComponent* content = nullptr;
};

}  // namespace UI
