#include "towntiles.h"

#include "launch.h"
#include "web_request.h"

using Engine::TileAnswer;

static Engine::Task<> fetchTile(QUrl address, Engine::TileSource::Receiver receiver)
{
    const Engine::WebAnswer answer =
        co_await Engine::WebRequests::instance().send({.address = address.toEncoded(), .timeoutSeconds = 10});
    const bool missing = answer.isAnswer() && (answer.status == 404 || answer.status == 204);
    const bool found = answer.isAnswer() && answer.status == 200;
    receiver({found ? TileAnswer::Found : missing ? TileAnswer::Missing : TileAnswer::Failed, answer.body});
}

std::shared_ptr<Engine::TileSource> townTiles()
{
    const auto fetch = [](const QUrl& address, Engine::TileSource::Receiver receiver) {
        fetchTile(address, std::move(receiver));
    };
    const QString address = Engine::Launch::current().backend.value("TILES") + "/{z}/{x}/{y}";
    return std::make_shared<Engine::AddressTileSource>(address, fetch);
}
