/*
 * Serves scripted HTTP answers to real sockets. One thread accepts connections and starts another
 * for each, which gathers bytes until a request is whole, records it and sends what `answer`
 * returns. One mutex guards the lists of requests and connections. The callback runs outside it,
 * so it may ask requests(), but it must bear calls from several connections at once.
 */
#pragma once
#include <QByteArray>
#include <QList>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <functional>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <thread>
#include <vector>

namespace TestSupport {

// A server on a loopback port that sends exactly the bytes it is told to. Each request is given whole to `answer`, on a
// thread of the connection; an empty answer closes the connection, none keeps it open in silence.
class TinyServer {
public:
    using Answer = std::function<std::optional<QByteArray>(const QByteArray& request)>;

    explicit TinyServer(Answer answer) : m_answer(std::move(answer))
    {
        m_listener = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        // The port was left at 0, so the system picks a free one, and getsockname() tells which.
        socklen_t size = sizeof address;
        if (::bind(m_listener, reinterpret_cast<sockaddr*>(&address), size) != 0 || ::listen(m_listener, 64) != 0
            || ::getsockname(m_listener, reinterpret_cast<sockaddr*>(&address), &size) != 0)
            throw std::runtime_error("no port for the test's server");
        m_port = ntohs(address.sin_port);
        // Started last, when the listener and the port are set.
        m_thread = std::thread([this] { accept(); });
    }
    ~TinyServer()
    {
        ::shutdown(m_listener, SHUT_RDWR);
        // The shutdown wakes the waiting accept(). After this join no connection or thread is
        // added, so m_threads can be walked without the lock.
        m_thread.join();
        ::close(m_listener);
        {
            // Wakes threads that wait in recv(). The lock must be released before they are joined,
            // since they take it to record a request.
            const std::lock_guard lock(m_mutex);
            for (const int connection : m_connections)
                ::shutdown(connection, SHUT_RDWR);
        }
        for (std::thread& thread : m_threads)
            thread.join();
        // Closed only after the threads have ended; otherwise the system could give the same
        // number to another file while a thread still uses it.
        for (const int connection : m_connections)
            ::close(connection);
    }

    int port() const { return m_port; }
    QByteArray address(const QByteArray& target = "/") const
    {
        return "http://127.0.0.1:" + QByteArray::number(m_port) + target;
    }
    QList<QByteArray> requests() const
    {
        const std::lock_guard lock(m_mutex);
        return m_requests;
    }
    // Counts the connections ever accepted, including those that have ended.
    int connections() const
    {
        const std::lock_guard lock(m_mutex);
        return int(m_connections.size());
    }

    // Extra headers must each end with their own line break. A body of "hi" gets a Content-Length
    // of 2.
    static QByteArray ok(const QByteArray& body, const QByteArray& status = "200 OK", const QByteArray& headers = {})
    {
        const QByteArray size = QByteArray::number(body.size());
        return "HTTP/1.1 " + status + "\r\nContent-Length: " + size + "\r\n" + headers + "\r\n" + body;
    }

private:
    void accept()
    {
        for (int connection; (connection = ::accept(m_listener, nullptr, nullptr)) >= 0;) {
            const std::lock_guard lock(m_mutex);
            m_connections.push_back(connection);
            m_threads.emplace_back([this, connection] { serve(connection); });
        }
    }

    void serve(int connection)
    {
        QByteArray received;
        char buffer[65536];
        for (ssize_t size; (size = ::recv(connection, buffer, sizeof buffer, 0)) > 0;) {
            received.append(buffer, size);
            if (received[0] == 0x16)
                break;  // a greeting of TLS, which this server does not speak
            // Without a blank line indexOf() gives -1, so `head` is 3 and reading goes on. With a
            // head of 100 bytes and a body of 5, the request is whole at 105.
            const qsizetype head = received.indexOf("\r\n\r\n") + 4;
            if (head < 4 || received.size() < head + bodySize(received.left(head)))
                continue;
            {
                const std::lock_guard lock(m_mutex);
                m_requests.append(received);
            }
            const std::optional<QByteArray> answer = m_answer(received);
            received.clear();
            // Back to recv(): the connection stays open until the client or the destructor ends
            // it.
            if (!answer)
                continue;
            // MSG_NOSIGNAL turns a client that has hung up into an error instead of a signal that
            // would end the process.
            if (!answer->isEmpty())
                ::send(connection, answer->constData(), std::size_t(answer->size()), MSG_NOSIGNAL);
            if (answer->isEmpty() || answer->contains("Connection: close"))
                break;
        }
        ::shutdown(connection, SHUT_RDWR);
    }

    static qsizetype bodySize(const QByteArray& head)
    {
        // The searched text has 16 characters. For "Content-Length: 12" the line ends 18 after
        // `at`, which leaves the two digits. The spelling must match exactly; a head without it
        // means no body.
        const qsizetype at = head.indexOf("Content-Length: ");
        return at < 0 ? 0 : head.mid(at + 16, head.indexOf('\r', at) - at - 16).toLongLong();
    }

    Answer m_answer;
    int m_listener = -1;
    int m_port = 0;
    mutable std::mutex m_mutex;
    std::vector<int> m_connections;
    std::vector<std::thread> m_threads;
    QList<QByteArray> m_requests;
    std::thread m_thread;
};

}  // namespace TestSupport
