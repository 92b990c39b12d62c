#include "engine/async/background.h"

#include <QThreadPool>

namespace Engine::Detail {

void runOnWorker(std::function<void()> work)
{
    // Qt's global pool waits for its threads at the end of the program.
    QThreadPool::globalInstance()->start(std::move(work));
}

}  // namespace Engine::Detail
