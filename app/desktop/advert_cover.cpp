/*
 * Lays a notice over the game from an advert's start to its end, for rewarded adverts and
 * interstitials alike. The advert service's events drive show() and hide(). The close button does
 * not remove the page itself: it tells the service to close, and the page goes when the closing
 * event arrives.
 */
#include "app/desktop/advert_cover.h"

#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "engine/ui/layout/canvas.h"
#include "platform/adverts/ad_sdk.h"
#include "ui/locale/translatable_text.h"
#include "ui/styles/image_style_layout.h"

#include <limits>

namespace App {

AdvertCover::AdvertCover()
{
    Platform::AdSdk& adverts = Platform::AdSdk::Instance();
    adverts.RewardedStarted.add({this, &AdvertCover::show});
    adverts.RewardedClosed.add({this, &AdvertCover::hide});
    adverts.InterstitialOpened.add({this, &AdvertCover::show});
    adverts.InterstitialClosed.add({this, &AdvertCover::hide});
}

void AdvertCover::show()
{
    // A second page would overwrite the reference to the first, which hide() could then no longer
    // destroy.
    if (m_page)
        return;
    Engine::Scene& scene = Engine::Scene::instance();
    auto* const page = new Engine::Canvas;
    page->setObjectName(QStringLiteral("advertCover"));
    page->setOrder(std::numeric_limits<short>::max());
    m_page = scene.add(page, nullptr);

    auto* const ground = scene.add(new UI::StyledPanel, page);
    ground->setStretched(true);
    ground->SetStyle(Core::ColorStyleID::Ink);

    auto* const notice = new UI::TranslatableText;
    notice->setStretched(true);
    notice->setMargin(120);
    notice->setAlign(Engine::Label::Center);
    notice->SetKey(QStringLiteral("advert_placeholder"));
    scene.add(notice, page)->SetNamedStyle(UI::TextStyle::HeadingOnDark);

    const auto place = [](Engine::Button* close) {
        close->setObjectName(QStringLiteral("closeAdvert"));
        close->setProperty("glyph", QStringLiteral("close"));
        // Equal anchors pin the button to one corner, and the negative offset brings it 108 units
        // back inside.
        close->setAnchorMin({1, 1});
        close->setAnchorMax({1, 1});
        close->setAnchoredPosition({-108, -108});
    };
    scene
        .copy<Engine::Button>(QUrl(QStringLiteral("qrc:/qt/qml/UI/Layouts/RoundButton.qml")), page,
                              Engine::Scene::As::LastChild, place)
        ->onClick.add([] { Platform::AdSdk::Instance().Close(); });
}

void AdvertCover::hide()
{
    // Nothing resets m_page by hand: show() counts on the reference being empty once the page is
    // destroyed.
    if (m_page)
        m_page->destroy();
}

}  // namespace App
