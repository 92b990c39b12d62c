#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/toggle.h"
#include "ui/locale/translatable_text.h"

namespace UI {

// A collection that can be chosen. In the `components` of a Toggle. One without a picture stays hidden.
class FilterButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, label)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, runtimeTextureLoader)

public:
    static constexpr const char* COLLECTIONS_ASSET_BUNDLE_NAME = "assets_markers_combined";
    static constexpr const char* COLLECTIONS_SPRITE_ATLAS_NAME = "assets_markers_combined";

    using Behaviour::Behaviour;

    QString CollectionName;

    void Init(const QString& collectionName);
    bool IsOn() const { return toggle->isChecked(); }
    void SetOn(bool on) { toggle->setChecked(on); }
    Engine::Event<bool>& OnValueChanged() { return toggle->onValueChanged; }

protected:
    void onCreated() override;

private:
    Engine::Toggle* toggle = nullptr;
};

}  // namespace UI
