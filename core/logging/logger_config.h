#pragma once
#include "engine/config/config_file.h"
#include "engine/text/logging.h"

namespace Core {

// What the log keeps and shows. A level lets all types up to it pass.
class ILoggerConfig {
public:
    virtual ~ILoggerConfig() = default;
    virtual qint32 BufferSize() const = 0;
    virtual Engine::LogType BufferLogLevel() const = 0;
    virtual bool ShouldLogToConsole() const = 0;
    virtual Engine::LogType ConsoleLogLevel() const = 0;
};

class LoggerConfig : public Engine::ConfigFile, public ILoggerConfig {
public:
    qint32 bufferSize = 0;
    Engine::LogType bufferLogLevel = Engine::LogType::Error;
    bool shouldLogToConsole = false;
    Engine::LogType consoleLogLevel = Engine::LogType::Error;

    qint32 BufferSize() const override { return bufferSize; }
    Engine::LogType BufferLogLevel() const override { return bufferLogLevel; }
    bool ShouldLogToConsole() const override { return shouldLogToConsole; }
    Engine::LogType ConsoleLogLevel() const override { return consoleLogLevel; }
    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("bufferSize", model.bufferSize);
        field.text("bufferLogLevel", model.bufferLogLevel);
        field("shouldLogToConsole", model.shouldLogToConsole);
        field.text("consoleLogLevel", model.consoleLogLevel);
    }
};

}  // namespace Core
