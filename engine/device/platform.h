#pragma once
#include <QString>

namespace Engine {

// What the program runs on. Every value can be set: by tests, by a run that poses as a phone, and by the program itself
// for its own name and version.
struct Platform {
    enum class System { Editor, Android, Ios };  // a desktop is the editor

    static Platform& instance();

    System system = System::Editor;
    bool headless = false;  // nobody looks on: nothing outside the program is opened
    QString deviceModel;
    int memoryMegabytes = 0;
    QString operatingSystem;  // with its version
    QString locale;           // language and region: "en-GB"
    QString productName;
    QString version;
    QString applicationId;
    QString installer;  // package name of the store that installed the program; empty when unknown

    bool isEditor() const { return system == System::Editor; }
    bool isAndroid() const { return system == System::Android; }
    bool isIos() const { return system == System::Ios; }
    // "editor", "android" or "ios"; false for anything else.
    bool poseAs(const QString& name);
    // Reads everything from the device again.
    void reset();
};

}  // namespace Engine
