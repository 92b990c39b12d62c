#include "bank/free/allowance_item.h"

#include "core/session/game_session.h"

namespace UI::Screens::Bank {

void AllowanceItem::onCreated()
{
    Behaviour::onCreated();
    rewardsService = service<Services::IRewardsService>();
}

void AllowanceItem::onStarted()
{
    Behaviour::onStarted();
    Initialize();
}

Engine::Task<> AllowanceItem::Initialize()
{
    // Before it is followed: the stream begins with what an earlier visit has left.
    if (!co_await read(true))
        adButton->label->SetKey(QStringLiteral("no_ads_available"), nullptr);
    const auto follow = [this](const std::optional<Allowance>& current) {
        if (!current)
            return;
        allowance = current;
        update();
    };
    allowances().subscribe(follow).until(this);
}

void AllowanceItem::setClaiming(bool claiming)
{
    isClaiming = claiming;
    update();
}

void AllowanceItem::update()
{
    if (!allowance)
        return;
    const bool isUsedUp = allowance->LeftToWatch < 1;
    const bool countsDown = isUsedUp && !allowance->ResetDate.isMinimum();
    using Material = Config::UI::TextMaterialStyle;
    adButton->label->setTextMaterial(countsDown ? Material::ButtonDefault
                                                : Material::ButtonUppercase);  // "23h", not "23H"
    if (!countsDown) {
        resetTimer.stop();
        if (isUsedUp)
            adButton->label->SetKey(QStringLiteral("no_ads_available"), nullptr);
    } else if (resetTimer.isRunning()) {
        resetTimer.setEnd(allowance->ResetDate.toUtc());
    } else {
        resetTimer.start(this, allowance->ResetDate.toUtc(),
                         {.label = adButton->label, .reload = [this](bool showError) { return read(showError); }});
    }
    show(*allowance);
}

}  // namespace UI::Screens::Bank
