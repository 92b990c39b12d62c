/*
 * Passes each known allowance from the subclass's stream to update, which stores it, prepares the
 * button and then calls the subclass's show. From there offerVideo sets up the button for a video
 * while some are left.
 */
#include "bank/free/allowance_item.h"

#include "core/session/game_session.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/string_utils.h"

namespace Bank {

void AllowanceItem::onCreated()
{
    Behaviour::onCreated();
    // Needed before onStarted, where allowances() may already read it.
    rewardsService = service<Game::IRewardsService>();
}

void AllowanceItem::onStarted()
{
    Behaviour::onStarted();
    allowances()
        .subscribe([this](const std::optional<Allowance>& current) {
            if (current)
                update(*current);
        })
        .until(this);
}

Engine::Task<> AllowanceItem::tellFailure(Engine::Task<Server::HttpResponseWithContent<Allowance>> answer)
{
    const auto response = co_await answer;
    // Looked at after the wait: if the stream has delivered an allowance meanwhile, the failure is
    // not mentioned.
    if (!response.HasNoErrors() && !allowance)
        UI::showFailure(response.Error);
}

void AllowanceItem::update(const Allowance& current)
{
    allowance = current;
    const bool isUsedUp = current.LeftToWatch < 1;
    const bool countsDown = isUsedUp && !current.ResetDate.isMinimum();
    using Material = Core::TextMaterialStyle;
    adButton->buttonText->SetTextMaterial(countsDown ? Material::ButtonDefault
                                                     : Material::ButtonUppercase);  // "23h", not "23H"
    // An earlier countdown writes to the same label, so it ends before the label gets new text.
    resetTimer.Stop();
    if (isUsedUp) {
        adButton->Withdraw();
        offered = 0;
        if (countsDown)
            resetTimer.Start(this, current.ResetDate.toUtc(), {.label = adButton->buttonText});
        else
            adButton->buttonText->SetKey(UI::AdButton::NO_ADS_AVAILABLE, nullptr);
    }
    show(current);
}

void AllowanceItem::offerVideo(QLatin1String placement)
{
    // Counts of 3, 3 and 2 set up the button twice, for the first 3 and for the 2. Since update
    // puts offered back to 0 when none are left, a 3 after the reset counts as new again.
    if (std::exchange(offered, allowance->LeftToWatch) == allowance->LeftToWatch)
        return;
    adButton->Initialize({{placement}, QStringLiteral("watch_videos_button"), [](const QString& text) {
                              return UI::StringUtils::IconAds + u' ' + text;
                          }});
}

}  // namespace Bank
