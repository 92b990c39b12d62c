#pragma once
#include "sandbox_server.h"

// The stand-in of the backend that a desktop run plays against. Its time follows the client's.
class DesktopBackend {
public:
    DesktopBackend();
    QMap<QString, QString> addresses() const { return m_server.addresses(); }

private:
    Sandbox::Server m_server;
};
