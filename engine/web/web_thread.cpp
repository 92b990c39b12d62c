/*
 * Runs HTTP transfers with one curl multi handle on a thread of its own. start() and abort() only
 * queue a transfer under the mutex and wake that thread; run() then takes the queues, lets curl
 * work and hands finished handles to end(). One Running per transfer owns the easy handle, header
 * list and target file, and its callbacks fill transfer->answer as data arrives. m_running and the
 * Running objects are touched by the worker alone, so they need no lock. An easy handle has to
 * leave the multi handle before its Running is destroyed.
 */
#include "engine/web/web_thread.h"

#include <curl/curl.h>

namespace Engine {

constexpr std::chrono::seconds LONGEST_TO_CONNECT{15};

// curl keeps raw pointers to this object, its error buffer and the transfer's body, so it must
// neither move nor die while the handle is in use.
struct WebThread::Running {
    explicit Running(const TransferPtr& t) : transfer(t), easy(curl_easy_init()) {}
    ~Running()
    {
        // The handle goes first because curl does not copy the header list and may refer to it
        // until cleanup.
        curl_easy_cleanup(easy);
        curl_slist_free_all(headers);
    }

    const TransferPtr transfer;
    CURL* const easy;
    // Wall-clock time, so that a sleep of the device counts as waiting.
    const std::chrono::system_clock::time_point begun = std::chrono::system_clock::now();
    curl_slist* headers = nullptr;
    char error[CURL_ERROR_SIZE] = {};
    qint64 received = 0;
    QFile file;
    // Why a callback itself stopped the transfer; curl's own code would only say that writing
    // failed.
    WebFailure stoppedFor = WebFailure::None;

    void setAddress()
    {
        const WebOrigin& origin = transfer->origin;
        const QByteArray host = origin.host.contains(':') ? '[' + origin.host + ']' : origin.host;
        const QByteArray url = origin.scheme + "://" + host + ':' + QByteArray::number(origin.port) + '/';
        curl_easy_setopt(easy, CURLOPT_URL, url.constData());
        // The path travels past curl's reading of addresses, which would mend it.
        curl_easy_setopt(easy, CURLOPT_REQUEST_TARGET, transfer->target.constData());
        curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(easy, CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_1));
        // Keeps curl from using signals for timeouts, which do not go well with several threads.
        curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
        if (origin.isLoopback())
            curl_easy_setopt(easy, CURLOPT_NOPROXY, "*");
        if (const QByteArray& authorities = transfer->authorities; !authorities.isEmpty()) {
            // Nothing is copied here: the bytes stay valid because Running holds the transfer.
            curl_blob blob{const_cast<char*>(authorities.data()), size_t(authorities.size()), CURL_BLOB_NOCOPY};
            curl_easy_setopt(easy, CURLOPT_CAINFO_BLOB, &blob);
        }
    }

    void setMethod()
    {
        const QByteArray& method = transfer->method;
        const QByteArray& body = transfer->body;
        const bool isRead = method == "GET" || method == "HEAD";
        if (method == "HEAD") {
            curl_easy_setopt(easy, CURLOPT_NOBODY, 1L);
        } else if (!body.isEmpty() || method == "POST" || method == "PUT") {
            // Also taken for an empty POST or PUT, so that a length of 0 is sent.
            curl_easy_setopt(easy, CURLOPT_POST, 1L);
            // The explicit size lets a body contain zero bytes; without it curl would measure the
            // body with strlen().
            curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()));
            curl_easy_setopt(easy, CURLOPT_POSTFIELDS, body.constData());
        }
        // Replaces only the word in the request line. How curl behaves was chosen above, which is
        // why HEAD needs NOBODY too, or curl would wait for a body.
        curl_easy_setopt(easy, CURLOPT_CUSTOMREQUEST, method.constData());
        if (isRead)
            return;
        // On a kept connection that closes without an answer curl would send the request again.
        curl_easy_setopt(easy, CURLOPT_FRESH_CONNECT, 1L);
        // Called once the connection stands and before the request goes out, the last moment at
        // which nothing has been changed on the server.
        curl_easy_setopt(easy, CURLOPT_PREREQFUNCTION, &Running::onConnected);
        curl_easy_setopt(easy, CURLOPT_PREREQDATA, this);
    }

    // A phone that sleeps while it connects would send a change hours later.
    static int onConnected(void* self, char*, char*, int, int)
    {
        // Counted from the construction in begin(), so name lookup and handshakes are included.
        // After 16 seconds the request is given up, after 14 it is sent.
        const auto waited = std::chrono::system_clock::now() - static_cast<Running*>(self)->begun;
        return waited > LONGEST_TO_CONNECT ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
    }

    void setHeaders()
    {
        const auto isContentType = [](const WebHeader& header) {
            return header.name.compare("Content-Type", Qt::CaseInsensitive) == 0;
        };
        // Without a value curl leaves out what it would add unasked to an upload.
        if (std::none_of(transfer->headers.begin(), transfer->headers.end(), isContentType))
            headers = curl_slist_append(headers, "Content-Type:");
        // Otherwise curl may hold back a larger body while it waits for an interim 100 answer.
        headers = curl_slist_append(headers, "Expect:");
        for (const WebHeader& header : std::as_const(transfer->headers)) {
            // curl's notation for an empty value is "Name;", whereas "Name:" would remove the
            // header.
            const QByteArray line = header.value.isEmpty() ? header.name + ';' : header.name + ": " + header.value;
            headers = curl_slist_append(headers, line.constData());
        }
        curl_easy_setopt(easy, CURLOPT_HTTPHEADER, headers);
    }

    void setReceiver()
    {
        curl_easy_setopt(easy, CURLOPT_ERRORBUFFER, error);
        // Keeps a proxy's reply to CONNECT out of the answer's headers.
        curl_easy_setopt(easy, CURLOPT_SUPPRESS_CONNECT_HEADERS, 1L);
        curl_easy_setopt(easy, CURLOPT_ACCEPT_ENCODING, "");  // all that curl can unpack
        curl_easy_setopt(easy, CURLOPT_HEADERFUNCTION, &Running::onHeader);
        curl_easy_setopt(easy, CURLOPT_HEADERDATA, this);
        curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, &Running::onBody);
        curl_easy_setopt(easy, CURLOPT_WRITEDATA, this);
    }

    // Succeeds without a file when nothing is to be saved; otherwise an existing file is emptied
    // at once.
    bool openFile()
    {
        file.setFileName(transfer->saveTo);
        return transfer->saveTo.isEmpty() || file.open(QIODevice::WriteOnly | QIODevice::Truncate);
    }

    static size_t onHeader(char* data, size_t, size_t size, void* self)
    {
        static_cast<Running*>(self)->takeHeader(QByteArray(data, qsizetype(size)));
        return size;
    }

    // Returning fewer bytes than were given makes curl end the transfer with an error; takeBody()
    // has noted the reason by then.
    static size_t onBody(char* data, size_t, size_t size, void* self)
    {
        return static_cast<Running*>(self)->takeBody(data, qsizetype(size)) ? size : 0;
    }

    void takeHeader(QByteArray line)
    {
        WebAnswer& answer = transfer->answer;
        while (line.endsWith('\n') || line.endsWith('\r'))
            line.chop(1);
        if (line.startsWith("HTTP/")) {
            // An interim answer (100) is followed by another status line.
            answer.headers.clear();
            // In "HTTP/1.1 404 Not Found" the status starts at 9 and the next space is at 12, so
            // the reason is "Not Found". Without a second space it stays empty.
            const qsizetype status = line.indexOf(' ') + 1;
            const qsizetype reason = status > 0 ? line.indexOf(' ', status) : -1;
            answer.reason = reason < 0 ? QByteArray() : line.mid(reason + 1);
        } else if (const qsizetype colon = line.indexOf(':'); colon > 0 && received == 0) {
            // Header lines that follow body bytes, the trailers of a chunked answer, are not
            // taken.
            answer.headers.append({line.left(colon), line.mid(colon + 1).trimmed()});
        }
    }

    bool takeBody(const char* data, qsizetype size)
    {
        // Counts bytes after unpacking, so a small compressed answer cannot outgrow the limit.
        // With a maximum of 10, chunks of 8 and 4 stop at the second, before it is stored.
        received += size;
        if (received > transfer->maximumSize) {
            stoppedFor = WebFailure::TooLarge;
            return false;
        }
        long status = 0;
        curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
        // The body of a redirect or an error goes to memory even when a file was asked for, so the
        // caller can read it; end() then removes the file.
        if (transfer->saveTo.isEmpty() || status >= 300) {
            transfer->answer.body.append(data, size);
            return true;
        }
        if (file.isOpen() && file.write(data, size) == size)
            return true;
        stoppedFor = WebFailure::NotSaved;
        return false;
    }
};

WebThread::WebThread(std::function<void(TransferPtr)> done) : m_done(std::move(done))
{
    // A static local runs the global setup once per process, however many objects are made.
    static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
    Q_UNUSED(ready)
    m_multi = curl_multi_init();
    // Started last, since run() uses m_multi at once.
    m_thread = std::thread([this] { run(); });
}

WebThread::~WebThread()
{
    // The flag is set before the wake-up so that the woken loop sees it, and the join comes before
    // the cleanup because the thread still uses m_multi.
    m_stopping = true;
    curl_multi_wakeup(m_multi);
    m_thread.join();
    curl_multi_cleanup(m_multi);
}

void WebThread::start(TransferPtr transfer)
{
    const QMutexLocker lock(&m_mutex);
    m_toStart.push_back(std::move(transfer));
    // A wake-up sent while the thread is not polling is kept by curl and ends the next poll at
    // once, so no command is missed.
    curl_multi_wakeup(m_multi);
}

void WebThread::abort(TransferPtr transfer)
{
    const QMutexLocker lock(&m_mutex);
    m_toAbort.push_back(std::move(transfer));
    curl_multi_wakeup(m_multi);
}

void WebThread::run()
{
    while (!m_stopping) {
        takeCommands();
        int running = 0;
        curl_multi_perform(m_multi, &running);
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(m_multi, &left)) {
            // Both values are read before the call, as the message does not outlive the removal of
            // its handle in end().
            if (message->msg == CURLMSG_DONE)
                end(message->easy_handle, message->data.result);
        }
        // The minute is only an upper bound: socket activity and curl's own timers end the wait
        // earlier.
        curl_multi_poll(m_multi, nullptr, 0, 60'000, nullptr);  // commands wake it
    }
    for (const auto& [easy, running] : m_running)
        curl_multi_remove_handle(m_multi, easy);
    m_running.clear();
}

void WebThread::takeCommands()
{
    std::vector<TransferPtr> toStart;
    std::vector<TransferPtr> toAbort;
    {
        // Only the swap happens under the lock. m_done runs without it, so it may call start() or
        // abort() itself.
        const QMutexLocker lock(&m_mutex);
        toStart.swap(m_toStart);
        toAbort.swap(m_toAbort);
    }
    // Starts go before aborts, so a transfer queued in both lists during one round is found below.
    for (const TransferPtr& transfer : toStart)
        begin(transfer);
    for (const TransferPtr& transfer : toAbort) {
        const auto found = std::find_if(m_running.begin(), m_running.end(),
                                        [&](const auto& entry) { return entry.second->transfer == transfer; });
        // Already ended, so done has been called for it and must not be called again.
        if (found == m_running.end())
            continue;
        curl_multi_remove_handle(m_multi, found->first);
        // Half a file is of no use to the caller.
        if (found->second->file.isOpen())
            found->second->file.remove();
        m_running.erase(found);
        m_done(transfer);
    }
}

void WebThread::begin(const TransferPtr& transfer)
{
    auto running = std::make_unique<Running>(transfer);
    if (!running->openFile()) {
        transfer->answer.failure = WebFailure::NotSaved;
        transfer->answer.failureText = running->file.errorString();
        m_done(transfer);
        return;
    }
    running->setAddress();
    running->setMethod();
    running->setHeaders();
    running->setReceiver();
    // Read before the move below empties the pointer.
    CURL* const easy = running->easy;
    // The map holds pointers, so a rehash does not move the Running whose address curl's callbacks
    // use.
    m_running.emplace(easy, std::move(running));
    curl_multi_add_handle(m_multi, easy);
}

void WebThread::end(void* easy, int code)
{
    const auto found = m_running.find(easy);
    // Taken out of the map but kept alive to the end of this method, as the handle and error
    // buffer are still read below. The handle must be in the map.
    const std::unique_ptr<Running> running = std::move(found->second);
    m_running.erase(found);
    curl_multi_remove_handle(m_multi, easy);

    WebAnswer& answer = running->transfer->answer;
    long status = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    answer.status = int(status);
    if (running->file.isOpen()) {
        // Buffered bytes may reach the disk only now, so a full disk can turn a transfer that curl
        // finished into NotSaved.
        const bool saved = running->file.flush();
        if (code == CURLE_OK && !saved) {
            code = CURLE_WRITE_ERROR;
            running->stoppedFor = WebFailure::NotSaved;
        }
        running->file.close();
        if (code != CURLE_OK || status >= 300)
            running->file.remove();
    }
    if (code != CURLE_OK) {
        // Drops status, headers and any partial body, so that a failure does not look like an
        // answer.
        answer = {.address = answer.address};
        long sent = 0;
        curl_easy_getinfo(easy, CURLINFO_REQUEST_SIZE, &sent);
        // A reason of our own wins. Otherwise sent bytes mean that the server may have acted on
        // the request, which matters before repeating it.
        answer.failure = running->stoppedFor != WebFailure::None ? running->stoppedFor
                         : sent > 0                              ? WebFailure::Lost
                                                                 : WebFailure::NotConnected;
        answer.failureText = running->stoppedFor == WebFailure::TooLarge ? QStringLiteral("The answer is too large")
                             : running->stoppedFor == WebFailure::NotSaved
                                 ? QStringLiteral("Cannot save the answer: ") + running->file.errorString()
                             : running->error[0] ? QString::fromUtf8(running->error)
                                                 : QString::fromUtf8(curl_easy_strerror(CURLcode(code)));
    }
    m_done(running->transfer);
}

}  // namespace Engine
