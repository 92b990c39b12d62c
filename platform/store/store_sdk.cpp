/*
 * Plays the phone's store with a JSON file of held purchases and a sandbox backend for prices and
 * deliveries. Pay writes a purchase to the file, Deliver asks the backend to grant it, and Finish
 * takes it out; a caller must keep that order. Until Finish, Unfinished lists the purchase.
 * FetchProducts, Pay and Unfinished ask storeResponds first; Deliver and Finish do not.
 */
#include "platform/store/store_sdk.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/fake_service.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/foreground.h"
#include "engine/device/launch.h"
#include "engine/json/json.h"
#include "engine/script/script_facts.h"
#include "engine/text/logging.h"
#include "engine/web/web_request.h"

#include <QUuid>

namespace Platform {

namespace {

using StoreResponse = Engine::FakeService::Response;

Engine::FakeService storeService("store");

// Gives Product the sandbox's JSON names. It adds no data, so cutting it back to a Product loses
// nothing.
struct StoreRecord : Product {
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("priceText", model.LocalizedPriceString);
        field("price", model.LocalizedPrice);
        field("currency", model.IsoCurrencyCode);
    }
};

// Goes both ways: Deliver sends it as the request and reads it back out of the answer.
struct StorePurchase {
    QString TransactionId;
    QString ProductId;
    QString VenueId;

    static void Fields(auto& model, auto& field)
    {
        field("transactionId", model.TransactionId);
        field("productId", model.ProductId);
        field("venueId", model.VenueId);
    }
};

QString heldFile() { return Engine::Folders::persistentData() + QStringLiteral("/store_stand_in.json"); }

// A file that cannot be read as a list counts as nothing held.
QList<StoreSdk::Purchase> readHeld()
{
    return Engine::readJson<QList<StoreSdk::Purchase>>(Engine::readFileNow(heldFile()).bytes)
        .value.value_or(QList<StoreSdk::Purchase>());
}

void writeHeld(const QList<StoreSdk::Purchase>& held)
{
    if (const QString error = Engine::writeFileNow(heldFile(), Engine::writeJson(held)); !error.isEmpty())
        Engine::Log::error(QStringLiteral("The fake store cannot keep its purchases: ") + error);
}

QString storeAddress() { return Engine::Launch::current().backend.value(QStringLiteral("STORE")); }

Engine::Task<StoreResponse> storeResponds()
{
    const StoreResponse response = co_await storeService.respond();
    // A run without a store address is Absent whatever the service said, even Done.
    co_return storeAddress().isEmpty() ? StoreResponse::Absent : response;
}

// Past the game's connection, which would send a purchase again.
Engine::Task<std::optional<QByteArray>> askSandbox(QByteArray method, QByteArray path, QByteArray body)
{
    const auto* const settings = Core::registeredSettings();
    const QString token = settings ? Core::GameSession::GetPlayerInfo(*settings).Token : QString();
    Engine::WebRequest request;
    request.method = method;
    request.address = storeAddress().toUtf8() + path;
    request.headers = {{"Authorization", "Bearer " + token.toUtf8()}};
    request.body = body;
    request.timeoutSeconds = Core::GameSession::SERVER_TIMEOUT_MILLISECONDS / 1000;
    const Engine::WebAnswer answer = co_await Engine::WebRequests::instance().send(request);
    // An error status gives nothing, so the body of a 404 is never taken for an answer.
    if (!answer.isAnswer() || answer.status >= 400)
        co_return std::nullopt;
    co_return answer.body;
}

}  // namespace

Engine::Task<std::optional<QList<Product>>> StoreSdk::FetchProducts(QStringList ids)
{
    if (co_await storeResponds() != StoreResponse::Done)
        co_return std::nullopt;
    const std::optional<QByteArray> answer = co_await askSandbox("GET", "/products", {});
    // A failed request becomes empty bytes, which are not JSON, so it ends in none like an
    // unreadable answer. An empty list means instead that the store has none of the ids.
    const auto records = Engine::readJson<QList<StoreRecord>>(answer.value_or(QByteArray())).value;
    if (!records)
        co_return std::nullopt;

    QList<Product> products;
    for (const StoreRecord& record : *records) {
        // The order is the store's: the ids a, b, x and the records b, c, a give b, a.
        if (ids.contains(record.ID))
            products.append(record);
    }
    co_return products;
}

Engine::Task<StoreSdk::Payment> StoreSdk::Pay(Order order)
{
    if (const StoreResponse response = co_await storeResponds(); response != StoreResponse::Done)
        co_return Payment{response == StoreResponse::Absent ? Outcome::Absent : Outcome::Failed, {}};
    co_await Engine::Foreground::showSheet();
    // The flag is cleared by the payment that it cancels; one refused above leaves it set for the
    // next.
    if (std::exchange(cancelsNextPayment, false))
        co_return Payment{Outcome::Cancelled, {}};

    const Purchase purchase{QUuid::createUuid().toString(QUuid::WithoutBraces), order};
    // Written before Paid is told, so that Unfinished still finds the purchase if the program ends
    // before delivery.
    writeHeld(readHeld() << purchase);
    co_return Payment{Outcome::Paid, purchase};
}

Engine::Task<std::optional<QByteArray>> StoreSdk::Deliver(Purchase purchase)
{
    // Seller, OfferId and Buyer stay in the held purchase and are not sent.
    const StorePurchase body{purchase.Id, purchase.Order.ProductId, purchase.Order.VenueId};
    const std::optional<QByteArray> answer = co_await askSandbox("POST", "/purchase", Engine::writeJson(body));
    // A gateway may answer in the backend's place: only the record that names the purchase grants it.
    const auto record = Engine::readJson<StorePurchase>(answer.value_or(QByteArray())).value;
    // The whole answer goes back, since the record keeps only three of its fields. For purchase
    // p1, an answer that names p2 gives nothing.
    co_return record && record->TransactionId == purchase.Id ? answer : std::nullopt;
}

Engine::Task<std::optional<QList<StoreSdk::Purchase>>> StoreSdk::Unfinished()
{
    if (co_await storeResponds() != StoreResponse::Done)
        co_return std::nullopt;
    co_return readHeld();
}

void StoreSdk::Finish(const Purchase& purchase)
{
    QList<Purchase> held = readHeld();
    // Finishing twice changes nothing, as no id matches the second time. Finishing before delivery
    // would leave nothing to retry.
    held.removeIf([&](const Purchase& other) { return other.Id == purchase.Id; });
    writeHeld(held);
}

void StoreSdk::AddOrders()
{
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device store cancel"), [](const QStringList&) {
        cancelsNextPayment = true;
        return QString();
    });
    Engine::ScriptFacts::instance().addFact(QStringLiteral("unfinished"), [](const QStringList& words) {
        // The words must be exactly the count: with 2 held, "2" matches and "02" does not.
        const QString count = QString::number(readHeld().size());
        return Engine::ScriptFacts::Answer{words == QStringList(count), count + QStringLiteral(" unfinished")};
    });
}

}  // namespace Platform
