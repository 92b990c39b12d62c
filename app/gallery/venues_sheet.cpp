/*
 * Makes up a long list of venues and shows it in a pooled list that can be filtered and sorted.
 * OnInstantiated() creates the venues once and registers fill() with both kinds of options. Each
 * fill() starts from the full list, filters, sorts, gives every remaining venue its position and
 * hands the result to the pool, which has VenueRowView write a venue into a row.
 */
#include "app/gallery/venues_sheet.h"

#include "core/config/artwork/venue_icons_config.h"
#include "core/session/game_session.h"
#include "ui/locale/localization_manager.h"
#include "ui/text/string_utils.h"

using namespace UI;
using UI::LocalizationManager;

namespace App {
namespace {

constexpr int VENUES = 10'000;
constexpr int ROWS_AT_ONCE = 4;

using VenuePtr = std::shared_ptr<Venue>;

}  // namespace

std::vector<VenuePtr> sampleVenues(int count)
{
    static const QStringList collections{"food", "shopping", "leisure", "culture", "travel", "urban", "landmark"};
    auto icons = Core::GameSession::Configs().GetConfig<Core::VenueIconsConfig>()->CategoryToIcon().values();
    // Sorting by name makes the result independent of the order in which the configuration keeps
    // its categories.
    std::sort(icons.begin(), icons.end(), [](const auto& a, const auto& b) { return a.Name < b.Name; });
    std::vector<VenuePtr> venues;
    // Without icons the list stays empty, which also keeps the remainder below from dividing by
    // zero.
    for (int i = 0; i < count && !icons.isEmpty(); ++i) {
        const auto& icon = icons[i % icons.size()];
        const auto venue = std::make_shared<Venue>();
        venue->PoolElementId = QString::number(i);
        // An icon named "bank" at index 0 gives "Bank 1".
        venue->name = QStringLiteral("%1%2 %3").arg(icon.Name.left(1).toUpper(), icon.Name.mid(1)).arg(i + 1);
        // The remainder applies to the product only, so values run from 500 to 2,000,502. Index 1
        // gives 8,419; index 300 gives 2,375,700, which wraps to 375,697 and ends as 376,197.
        venue->value = 500 + i * 7919LL % 2'000'003;
        // The fields repeat at different lengths, so neighbours differ: the collection after 7
        // venues, the level after 12, the valuation after 5. Shares wrap at 1000, so index 30 has
        // 110.
        venue->icon = {.CollectionID = "collection." + collections[i % collections.size()],
                       .CategoryNameID = icon.Category,
                       .Level = i % 12,
                       .Valuation = 1 + i % 5,
                       .Shares = i * 37 % 1000,
                       .TopLeft = Game::VenueIconPayload::Decoration(i % 4)};
        venues.push_back(venue);
    }
    return venues;
}

// Sets every part on each call, so nothing of a venue that the row showed before remains.
void VenueRowView::Show(const Venue& venue)
{
    icon->Setup(venue.icon);
    title->SetOutsideText(venue.name);
    shares->setText(LocalizationManager::NumberToCultureInfo(venue.icon.Shares, UI::StringUtils::IconShares));
    value->setText(LocalizationManager::NumberToCultureInfo(venue.value, UI::StringUtils::IconCash));
}

void VenuesSheet::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    using Core::SettingsKey;
    FlyoutContent::OnInstantiated(payload, sortOrder, skipAnimation);
    m_venues = sampleVenues(VENUES);
    list->SetPoolElement(row, ROWS_AT_ONCE);
    filteringOptions =
        UI::FilteringOptionsController::getData(SettingsKey::PORTFOLIO_FILTER, {this, &VenuesSheet::fill});
    sortingOptions = SortingOptionsData::GetData(SettingsKey::PORTFOLIO_SORTING, {this, &VenuesSheet::fill});
    subscribeShimmeringButtons(m_shimmers);
    // Has to come last, as it reads the venues and both options.
    fill();
}

void VenuesSheet::fill()
{
    // Starts from m_venues and not from the last result, so a loosened filter brings venues back.
    // The tier is compared with the valuation, which is 1 to 5 here.
    const std::vector<VenuePtr> kept = filteringOptions->Filter(
        m_venues,
        {.Collection = [](const VenuePtr& venue, const QString& id) { return venue->icon.CollectionID == id; },
         .Tier = [](const VenuePtr& venue, int tier) { return venue->icon.Valuation == tier; }});
    const std::vector<VenuePtr> shown =
        sortingOptions->Sort(kept, {.SharesAmount = [](const VenuePtr& venue) { return venue->icon.Shares; },
                                    .Name = [](const VenuePtr& venue) { return venue->name; },
                                    .Value = [](const VenuePtr& venue) { return venue->value; }});
    const double height = Engine::Scene::instance().sample(row)->sizeDelta().height();
    for (std::size_t i = 0; i < shown.size(); ++i) {
        shown[i]->PrefabHeight = height;
        // Positions go downwards from 0: with rows 100 high, the third is at -200. They are stored
        // in the venues themselves, so each new order has to write them again.
        shown[i]->PrefabVerticalPosition = -height * double(i);
    }
    count->setText(LocalizationManager::NumberToCultureInfo(qint64(shown.size())) + " venues");
    list->ReturnAllToPool();
    if (shown.empty())
        list->Clear();
    else
        list->Setup(shown, [](Behaviour* made, const Venue& venue) { made->get<VenueRowView>()->Show(venue); });
}

void VenuesSheet::onDestroyed()
{
    // The options may call fill() later, so the sheet takes its callback back before it goes. They
    // are null if OnInstantiated() never ran.
    if (filteringOptions)
        filteringOptions->RemoveCallback({this, &VenuesSheet::fill});
    FlyoutContent::onDestroyed();
}

}  // namespace App
