#pragma once
#include <QString>

#include <memory>

namespace Engine {

// Small typed values by key. Visible at once, on disk within a second and at the end of the program.
// A key holds one value; asking for it as another type gives the default. Main thread only.
class Preferences {
public:
    static Preferences& instance();

    QString text(const QString& key, const QString& otherwise = {}) const;
    qint32 integer(const QString& key, qint32 otherwise = 0) const;
    float real(const QString& key, float otherwise = 0) const;

    void setText(const QString& key, const QString& value);
    void setInteger(const QString& key, qint32 value);
    void setReal(const QString& key, float value);

    bool has(const QString& key) const;
    void remove(const QString& key);
    void removeAll();

    // Writes now what is not on disk yet, also what could not be written before.
    void flush();

private:
    Preferences();
    struct Private;
    Private* d;
};

}  // namespace Engine
