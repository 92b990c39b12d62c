#pragma once
#include "sandbox/sandbox_server.h"

namespace App {

// The artwork that the program ships; the sandbox offers the same for download.
QString shippedBundles();

// The sandbox that a desktop run plays against. Its time follows the client's.
class DesktopBackend {
public:
    DesktopBackend();
    ~DesktopBackend();
    QMap<QString, QString> Addresses() const { return m_server->addresses(); }

private:
    std::shared_ptr<Sandbox::Server> m_server;
};

// The addresses of a deployment: a JSON object from a service's name to its address. Nothing when it is none.
std::optional<QMap<QString, QString>> readBackend(const QString& file);

}  // namespace App
