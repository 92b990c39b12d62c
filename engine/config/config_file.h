#pragma once
#include <QStringList>

namespace Engine {

// Base of the configuration assets: typed records that the program ships, one file a type. They are shared and never
// changed after loading.
class ConfigFile {
public:
    virtual ~ConfigFile() = default;

    // Reports every problem of the asset in the log, worded "Config/NAME: problem", and changes nothing. Run by the
    // checks of the project, never by the game.
    virtual void Check() const = 0;

    QString Name;  // of the file, without extension

protected:
    void report(const QString& problem) const;
    // Reports "Null or empty ..." style problems of a text in one line.
    void reportEmpty(const QString& value, const char* field) const;
    // Reports each key that several entries share, in their order.
    void reportDuplicates(const QStringList& keys) const;
};

}  // namespace Engine
