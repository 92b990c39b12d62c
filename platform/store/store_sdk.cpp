#include "platform/store/store_sdk.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/launch.h"
#include "engine/device/stand_in.h"
#include "engine/json/json.h"
#include "engine/script/script_facts.h"
#include "engine/web/web_request.h"

namespace {

using StoreResponse = Engine::StandIn::Response;

Engine::StandIn storeStandIn("store");

struct StoreRecord : Product {
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("priceText", model.LocalizedPriceString);
        field("price", model.LocalizedPrice);
        field("currency", model.IsoCurrencyCode);
    }
};

struct StorePurchase {
    QString ProductId;
    QString VenueId;

    static void Fields(auto& model, auto& field)
    {
        field("productId", model.ProductId);
        field("venueId", model.VenueId);
    }
};

QString storeAddress() { return Engine::Launch::current().backend.value(QStringLiteral("STORE")); }

Engine::Task<StoreResponse> storeResponds()
{
    const StoreResponse response = co_await storeStandIn.respond();
    co_return storeAddress().isEmpty() ? StoreResponse::Absent : response;
}

// Past the game's connection, which would send a purchase again.
Engine::Task<std::optional<QByteArray>> askStandInBackend(QByteArray method, QByteArray path, QByteArray body)
{
    const auto* const settings = Services::SettingsService::registeredSettings();
    const QString token = settings ? GameSession::GetPlayerInfo(*settings).Token : QString();
    Engine::WebRequest request;
    request.method = method;
    request.address = storeAddress().toUtf8() + path;
    request.headers = {{"Authorization", "Bearer " + token.toUtf8()}};
    request.body = body;
    request.timeoutSeconds = GameSession::SERVER_TIMEOUT_MILLISECONDS / 1000;
    const Engine::WebAnswer answer = co_await Engine::WebRequests::instance().send(request);
    if (!answer.isAnswer() || answer.status >= 400)
        co_return std::nullopt;
    co_return answer.body;
}

}  // namespace

Engine::Task<std::optional<QList<Product>>> StoreSdk::fetchProducts(QStringList ids)
{
    if (co_await storeResponds() != StoreResponse::Done)
        co_return std::nullopt;
    const std::optional<QByteArray> answer = co_await askStandInBackend("GET", "/products", {});
    const auto records = Engine::readJson<QList<StoreRecord>>(answer.value_or(QByteArray())).value;
    if (!records)
        co_return std::nullopt;

    QList<Product> products;
    for (const StoreRecord& record : *records) {
        if (ids.contains(record.ID))
            products.append(record);
    }
    co_return products;
}

Engine::Task<StoreSdk::Receipt> StoreSdk::purchase(Order order)
{
    if (const StoreResponse response = co_await storeResponds(); response != StoreResponse::Done)
        co_return Receipt{response == StoreResponse::Absent ? Outcome::Absent : Outcome::Failed, {}};
    if (std::exchange(cancelsNextPayment, false))
        co_return Receipt{Outcome::Cancelled, {}};

    if (order.Paid)
        order.Paid();
    const QByteArray body = Engine::writeJson(StorePurchase{order.ProductId, order.VenueId});
    const std::optional<QByteArray> answer = co_await askStandInBackend("POST", "/purchase", body);
    co_return Receipt{answer ? Outcome::Delivered : Outcome::NotDelivered, answer.value_or(QByteArray())};
}

void StoreSdk::addOrders()
{
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device store cancel"), [](const QStringList&) {
        cancelsNextPayment = true;
        return QString();
    });
}
