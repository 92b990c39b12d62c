#pragma once
#include "engine/web/web_request.h"

#include <QFile>
#include <QMutex>

#include <atomic>
#include <functional>
#include <memory>
#include <thread>
#include <unordered_map>
#include <vector>

namespace Engine {

// One message to a server and what came back, without redirects. Belongs to the thread from start() to the call of
// done.
struct WebTransfer {
    QByteArray method;
    WebOrigin origin;
    QByteArray target;  // path and query
    QList<WebHeader> headers;
    QByteArray body;
    qint64 maximumSize = 0;
    QString saveTo;
    QByteArray authorities;  // empty: those of the system

    WebAnswer answer;
};

// The thread on which curl works.
class WebThread {
public:
    using TransferPtr = std::shared_ptr<WebTransfer>;

    // `done` runs on this thread, also for a transfer that was aborted.
    explicit WebThread(std::function<void(TransferPtr)> done);
    ~WebThread();

    void start(TransferPtr transfer);
    void abort(TransferPtr transfer);

private:
    struct Running;
    void run();
    void takeCommands();
    void begin(const TransferPtr& transfer);
    void end(void* easy, int code);

    std::function<void(TransferPtr)> m_done;
    void* m_multi;
    std::unordered_map<void*, std::unique_ptr<Running>> m_running;  // by curl's handle
    QMutex m_mutex;
    std::vector<TransferPtr> m_toStart;
    std::vector<TransferPtr> m_toAbort;
    std::atomic<bool> m_stopping{false};
    std::thread m_thread;  // last: it uses all the others
};

}  // namespace Engine
