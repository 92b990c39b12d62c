#include "app/desktop/advert_cover.h"

#include "engine/object/scene.h"
#include "engine/ui/layout/canvas.h"
#include "platform/adverts/ad_sdk.h"
#include "ui/locale/translatable_text.h"
#include "ui/styles/image_style_layout.h"

#include <limits>

AdvertCover::AdvertCover()
{
    AdSdk& adverts = AdSdk::instance();
    adverts.RewardedStarted.add({this, &AdvertCover::show});
    adverts.RewardedEnded.add({this, &AdvertCover::hide});
    adverts.InterstitialOpened.add({this, &AdvertCover::show});
    adverts.InterstitialClosed.add({this, &AdvertCover::hide});
}

void AdvertCover::show()
{
    if (m_page)
        return;
    Engine::Scene& scene = Engine::Scene::instance();
    auto* const page = new Engine::Canvas;
    page->setObjectName(QStringLiteral("advertCover"));
    page->setOrder(std::numeric_limits<short>::max());
    m_page = scene.add(page, nullptr);

    auto* const ground = scene.add(new UI::Styles::StyledPanel, page);
    ground->setStretched(true);
    ground->SetStyle(Config::UI::ColorStyleID::Ink);

    auto* const notice = new UI::LocaleSystem::TranslatableText;
    notice->setStretched(true);
    notice->setMargin(120);
    notice->setAlign(Engine::Label::Center);
    notice->SetKey(QStringLiteral("advert_stand_in"));
    scene.add(notice, page)->setNamedStyle(UI::Styles::TextStyle::HeadingOnDark);
}

void AdvertCover::hide()
{
    if (m_page)
        m_page->destroy();
}
