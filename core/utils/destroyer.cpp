/*
 * Spreads destruction over time through a queue that a scene component works off from the front.
 * Each entry carries an identity for taking it back and a function that holds the thing and
 * destroys it. The component is created by Initialize(), or by the first access to the queue.
 */
#include "core/utils/destroyer.h"

#include "engine/json/json.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"

#include <QFile>

#include <algorithm>

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Core {
namespace {

// Bytes that the program has taken, as far as the system tells.
qint64 memoryInUse()
{
#ifdef __GLIBC__
    // Bytes in use on the heap plus those in blocks mapped on their own.
    const auto memory = mallinfo2();
    return qint64(memory.uordblks + memory.hblkhd);
#else
    return 0;
#endif
}

// Gives memory that is free now back to the system.
void reclaimMemory()
{
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

}  // namespace

Doomed::Doomed(const Engine::Texture& picture)
    : texture(picture.id()), destroy([picture = Engine::Texture(picture)]() mutable { picture.destroy(); })
{
}

// The object may be gone before its turn comes, so the reference is checked at that time.
Doomed::Doomed(Engine::Behaviour* object)
    : address(object), destroy([object = Engine::Ref<Engine::Behaviour>(object)] {
          if (object)
              object->destroy();
      })
{
}

// address is declared before destroy, so it is read before the move empties data.
Doomed::Doomed(std::shared_ptr<const void> data)
    : address(data.get()), destroy([data = std::move(data)]() mutable { data.reset(); })
{
}

Wiper::Wiper()
{
    setObjectName(QStringLiteral("Wiper"));
    setTicking(true);
}

void Wiper::Initialize(float offset, int amount, bool logger)
{
    timestampOffset = offset;
    deleteAmount = amount;
    isLogging = logger;
}

void Wiper::onFrame(float frameTime)
{
    timer += frameTime;
    // With the default values, 25 waiting entries take three passes, each a little over two
    // seconds after the last.
    if (timer <= timestampOffset)
        return;
    wipe();
    timer = 0;
}

void Wiper::wipe()
{
    if (ToDestroy.empty())
        return;
    const qint64 before = isLogging ? memoryInUse() : 0;
    for (int i = 0; i < deleteAmount && !ToDestroy.empty(); ++i) {
        // Taken out of the queue before it is destroyed, so the queue is consistent if destroy()
        // reaches back into it.
        const Doomed oldest = std::move(ToDestroy.front());
        ToDestroy.pop_front();
        oldest.destroy();
    }
    // Once for the whole pass, not for each entry.
    reclaimMemory();
    if (isLogging)
        Engine::Log::info("Wiping from memory: {0} bytes", before - memoryInUse());
}

void Destroyer::Initialize(const QString& config)
{
    // Added before the file is read, so there is a wiper whether or not the config can be used.
    wiper = Engine::Scene::instance().add(new Wiper, nullptr);
    QFile file(config);
    std::optional<WiperConfig> values;
    if (file.open(QIODevice::ReadOnly))
        values = Engine::readJson<WiperConfig>(file.readAll()).value;
    if (!values)
        Engine::Log::error("No config for object destroyer! Initializing with default values!");
    if (values)
        wiper->Initialize(values->TimestampOffset, values->DeleteAmount, values->IsLogging);
    else
        wiper->Initialize(TIMESTAMP_OFFSET, DELETE_AMOUNT, false);
}

std::deque<Doomed>& Destroyer::queue()
{
    if (!wiper) {
        Engine::Log::error("No componet for wiping objects, initializing!");
        Initialize();
    }
    return wiper->ToDestroy;
}

void Destroyer::Stop(const Doomed& object)
{
    std::deque<Doomed>& waiting = queue();
    // Only the first match is removed; an object queued twice still waits once. One that is not
    // queued changes nothing.
    const auto found = std::find(waiting.begin(), waiting.end(), object);
    if (found != waiting.end())
        waiting.erase(found);
}

}  // namespace Core
