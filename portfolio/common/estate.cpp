#include "portfolio/common/estate.h"

#include "core/utils/button_extensions.h"
#include "engine/text/text_format.h"
#include "engine/ui/input/button.h"
#include "engine/ui/look/colours.h"
#include "game/account/player_service.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/string_utils.h"

namespace UI::Estate {

QString cash(const Engine::BigInteger& amount)
{
    return Utils::StringUtils::IconCash + Utils::StringUtils::PriceShortNotation(amount.toString(), QString());
}

QString cash(std::optional<qint64> amount) { return amount ? cash(*amount) : QStringLiteral("-"); }

QString cash(double amount)
{
    const QString number = Engine::filled(QStringLiteral("{0}"), amount);
    return Utils::StringUtils::IconCash + Utils::StringUtils::PriceShortNotation(number, QString());
}

QString shares(qint64 count, Config::UI::TextColorStyle color)
{
    const auto look =
        Styles::UILayoutProvider::Current().GetTextColor(count < 1 ? Config::UI::TextColorStyle::Negative : color);
    const QString hex = Engine::Colours::toHex(look ? QColor(look->Value) : QColor(Qt::black));
    return Utils::StringUtils::IconShares + QStringLiteral("<color=#%1>%2</color>").arg(hex).arg(count);
}

QString place(const QString& city, const QString& country)
{
    return city.isEmpty() || country.isEmpty() ? city + country : city + ", " + country;
}

Engine::Subscription bindCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                   Shortfall::Report report)
{
    return service<Services::IPlayerService>().PlayerSummaryModel().subscribe([=](const auto& summary) {
        if (!summary.Balance)
            return;
        const qint64 coins = summary.Balance->Coins;
        ::Utils::Extensions::ButtonExtensions::SubscribeBasedOnPrice(button, coins, price, pay,
                                                                     [=] { Shortfall::Coins(price - coins, report); });
    });
}

Engine::Task<> playCashCollected(const Engine::Behaviour* from)
{
    constexpr QPointF ABOVE{0, 50};
    constexpr auto type = Particles::ParticleType::CashCollectedDynamic;

    const auto particles = GameSession::ParticleController;
    if (!particles || !particles->Positions[type])
        co_return;
    co_await particles->ExecuteParticle(type, std::make_shared<Particles::Templates::DynamicParticle>(
                                                  from->toScreen(ABOVE), particles->Positions[type]->screenPosition()));
}

}  // namespace UI::Estate
