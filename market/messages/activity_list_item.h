#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/balance/balance_config.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"
#include "game/account/activity.h"
#include "ui/locale/translatable_text.h"

namespace Market {

// The translated description with the parameters in the places of their names, "$" as the sign of cash and "§" as that
// of shares. Nothing in a parameter is read as a sign, a place or a tag.
QString fillDescription(const QString& description, const Engine::OrderedMap<QString>& params);

// One entry of the activity feed. Its layout is ActivityRow, as wide as its list's content.
class ActivityListItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, icon)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loaderBackground)
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::ExtendedText, dateTime)
    LAYOUT_PART(UI::TranslatableText, message)

public:
    static constexpr double RIGHT_MARGIN = 30;
    static constexpr double LEFT_MARGIN = 204;
    static constexpr double BOTTOM_MARGIN = 50;

    struct Payload {
        Game::Activity Activity;
        Core::ActivityConfig Config;
        qint32 Index = 0;  // in the feed as it was fetched
        // For measuring, the list's width; for filling, the row's height.
        double AvailableWidthWithoutMargins = 0;
    };

    using Behaviour::Behaviour;

    // The entries of offers have rows of another kind.
    static bool IsOffer(const Game::Activity& activity);

    void SetData(const Payload& payload);
    // Also of a row that is not shown: Engine::Scene::sample().
    double GetPreferredHeight(const Payload& payload);

private:
    void setTexts(const Payload& payload);
};

// A row of a list whose rows are of several kinds: it holds a copy of any template until it is hidden.
class ActivitiesListItemWithContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, contentContainer)  // by default itself

public:
    using Behaviour::Behaviour;

    void SetData(const Engine::Template& contentTemplate, const std::function<void(Engine::Behaviour*)>& setupCallback);

protected:
    void onDisabled() override;

private:
    void dropContent();

    Engine::Ref<Engine::Behaviour> content;
};

}  // namespace Market
