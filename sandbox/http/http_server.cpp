/*
 * Accepts loopback connections with Boost.Asio on a single thread and turns each request into an
 * HttpRequest for the receiver. Each connection is a Session that loops through read, receive and
 * write, and goes on only while the connection is kept alive. An answer may come from another
 * thread, so it is posted back to the server's thread before the session touches its socket.
 * Sessions have no list of owners: the pending handlers and the Reply functions hold the shared
 * pointers that keep them alive.
 */
#include "sandbox/http/http_server.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/http/message.hpp>
#include <boost/beast/http/parser.hpp>
#include <boost/beast/http/read.hpp>
#include <boost/beast/http/string_body.hpp>
#include <boost/beast/http/write.hpp>

#include <sys/socket.h>

#include <thread>

namespace asio = boost::asio;
namespace http = boost::beast::http;
using asio::ip::tcp;

namespace Sandbox {
namespace {

constexpr std::uint64_t LARGEST_BODY = 16 * 1024 * 1024;

QByteArray bytes(boost::beast::string_view text) { return QByteArray(text.data(), qsizetype(text.size())); }

// One connection: reads a request, waits for its answer, writes it, and reads the next.
class Session : public std::enable_shared_from_this<Session> {
public:
    Session(tcp::socket socket, const HttpServer::Receiver& receiver)
        : m_socket(std::move(socket)), m_receiver(receiver)
    {
        boost::system::error_code ignored;
        m_socket.set_option(tcp::no_delay(true), ignored);
    }

    void read()
    {
        // A Beast parser takes one message only, so each request needs a new one. m_buffer stays,
        // since it may already hold the first bytes of the next request.
        m_parser.emplace();
        m_parser->body_limit(LARGEST_BODY);
        // On an error, a hang-up or a body over the limit, nothing new is started; the session
        // ends with its last shared pointer, which closes the socket.
        http::async_read(m_socket, m_buffer, *m_parser, [self = shared_from_this()](auto error, std::size_t) {
            if (!error)
                self->receive();
        });
    }

private:
    void receive()
    {
        const auto& message = m_parser->get();
        HttpRequest request;
        request.method = bytes(message.method_string());
        request.target = bytes(message.target());
        for (const auto& field : message)
            request.headers.append({bytes(field.name_string()), bytes(field.value())});
        request.host = request.header("host").toLower();
        // "player.localhost:8080" becomes "player.localhost", the form that routes are compared
        // with.
        if (const qsizetype colon = request.host.lastIndexOf(':'); colon >= 0)
            request.host.truncate(colon);
        request.body = QByteArray::fromStdString(message.body());
        const auto send = [self = shared_from_this()](HttpAnswer answer) {
            asio::post(self->m_socket.get_executor(),
                       [self, answer = std::move(answer)]() mutable { self->write(std::move(answer)); });
        };
        m_receiver(std::move(request), {send, [self = shared_from_this()] { return self->isOpen(); }});
    }

    // Asks the system and not the server's thread, which may not have heard of the end yet.
    bool isOpen()
    {
        char next = 0;
        // Peeking leaves the byte for the parser, and MSG_DONTWAIT keeps the call from blocking. A
        // count of 0 means that the client has closed; -1 with EAGAIN means that it is merely
        // silent.
        const auto count = ::recv(m_socket.native_handle(), &next, 1, MSG_PEEK | MSG_DONTWAIT);
        return count > 0 || (count < 0 && errno == EAGAIN);
    }

    void write(HttpAnswer answer)
    {
        if (answer.hangUp) {
            boost::system::error_code ignored;
            m_socket.close(ignored);
            return;
        }
        const auto& request = m_parser->get();
        // Clears the headers of the previous answer on this connection. The response is a member
        // because async_write needs it until the handler runs.
        m_response = {};
        m_response.version(request.version());
        m_response.result(unsigned(answer.status));
        if (!answer.reason.isEmpty())
            m_response.reason(answer.reason.toStdString());
        for (const auto& [name, value] : answer.headers)
            m_response.insert(name.toStdString(), value.toStdString());
        // Follows the version, because what Beast writes into the Connection header depends on it.
        m_response.keep_alive(request.keep_alive());
        m_response.body() = answer.body.toStdString();
        // Sets Content-Length from the body, so the body has to be in place first.
        m_response.prepare_payload();
        http::async_write(m_socket, m_response, [self = shared_from_this()](auto error, std::size_t) {
            if (!error && self->m_response.keep_alive())
                self->read();
        });
    }

    tcp::socket m_socket;
    const HttpServer::Receiver& m_receiver;
    boost::beast::flat_buffer m_buffer;
    std::optional<http::request_parser<http::string_body>> m_parser;
    http::response<http::string_body> m_response;
};

}  // namespace

QByteArray HttpRequest::header(const QByteArray& name) const
{
    for (const auto& [key, value] : headers) {
        if (key.compare(name, Qt::CaseInsensitive) == 0)
            return value;
    }
    return {};
}

struct HttpServer::Private {
    Private(quint16 port, Receiver receiver)
        : receiver(std::move(receiver)), acceptor(context, tcp::endpoint(asio::ip::address_v4::loopback(), port))
    {
    }

    void accept()
    {
        acceptor.async_accept([this](auto error, tcp::socket socket) {
            if (error == asio::error::operation_aborted)
                return;
            if (!error)
                std::make_shared<Session>(std::move(socket), receiver)->read();
            accept();
        });
    }

    // The order of these members matters: the acceptor needs the context, and sessions refer to
    // the receiver, which is destroyed after the context and the handlers it still holds.
    Receiver receiver;
    asio::io_context context{1};
    tcp::acceptor acceptor;
    std::thread thread;
};

HttpServer::HttpServer(quint16 port, Receiver receiver) : d(std::make_unique<Private>(port, std::move(receiver)))
{
    // Has to come before the thread starts, since run() returns at once when no work is pending.
    // The accept that is always renewed keeps it running.
    d->accept();
    d->thread = std::thread([this] { d->context.run(); });
}

HttpServer::~HttpServer()
{
    // Ends run() without waiting for open connections, so that join() can return.
    d->context.stop();
    d->thread.join();
}

// Asks the socket, so that port 0 yields the number the system chose.
quint16 HttpServer::port() const { return d->acceptor.local_endpoint().port(); }

}  // namespace Sandbox
