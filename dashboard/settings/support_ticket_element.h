#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// A kind of request to the support desk, as the remote configuration lists it.
struct SupportCategories {
    bool VisibleStatus = false;
    QString FieldId;
    QString Title;  // both keys
    QString Description;
    QString Tag;
    static void Fields(auto& model, auto& field)
    {
        field("visibleStatus", model.VisibleStatus);
        field("fieldId", model.FieldId);
        field("title", model.Title);
        field("description", model.Description);
        field("tag", model.Tag);
    }
};

// The row of one kind of request, as high as its texts. Its layout is SupportTicketRow.
class SupportTicketElement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::TranslatableText, description)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loader)
    LAYOUT_PART(Engine::Button, button)

public:
    struct Payload {
        SupportCategories Categories;
        Engine::Action<const QString&> Callback;  // with the tag
        int Index = 0;
    };
    using Behaviour::Behaviour;

    void Init(const Payload& payload);
};

}  // namespace Dashboard
