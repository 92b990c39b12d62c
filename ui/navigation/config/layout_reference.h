#pragma once
#include "engine/object/scene.h"
#include "game/navigation/identifiers.h"

#include <optional>

namespace Config {

// A layout file and the identifier that what it describes answers to.
struct LayoutFile {
    // As the module's folder and the file: "Bank/Layouts/BankFlyout.qml"; or a whole address.
    QString layout;

    QUrl address() const;
    // Whether the program holds such a file. One without is as if it were not listed.
    bool exists() const;
    Engine::Template toTemplate() const { return Engine::Template(address()); }
};

template <class Id>
struct LayoutReference : LayoutFile {
    std::optional<Id> id;

    std::optional<int> ID() const { return id ? std::optional<int>(*id) : std::nullopt; }
    static void Fields(auto& model, auto& field)
    {
        field.text("id", model.id);
        field("layout", model.layout);
    }
};

using ScreenLayout = LayoutReference<::UI::ScreenIdentifier>;
using PopupLayout = LayoutReference<::UI::PopupIdentifier>;
using FlyoutLayout = LayoutReference<::UI::FlyoutIdentifier>;

}  // namespace Config
