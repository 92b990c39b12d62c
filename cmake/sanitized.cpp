// Linked into every program of the sanitizers' build: keeps its check for leaks, at the end, from being misled.

#include <chrono>
#include <filesystem>
#include <fstream>
#include <string>
#include <thread>

// Graphics drivers are unloaded at exit, and what they still hold then looks like a leak without a name.
extern "C" int dlclose(void*) { return 0; }

// The check guesses the size of the thread variables of libraries that are loaded later. When they happen to begin 16
// bytes into a page, it guesses wrongly, reads anywhere, and crashes.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

namespace {

// Qt's own threads have finished by then, but some may not have ended, and what such a one still holds when Qt itself
// is taken down is never freed.
struct LastThreads {
    ~LastThreads()
    {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
        while (isOneOfQtLeft() && std::chrono::steady_clock::now() < end)
            std::this_thread::yield();
    }
    static bool isOneOfQtLeft()
    {
        std::error_code error;  // threads come and go meanwhile
        for (std::filesystem::directory_iterator thread("/proc/self/task", error), end; !error && thread != end;
             thread.increment(error)) {
            std::string name;
            std::ifstream file(thread->path() / "comm");
            if (std::getline(file, name) && (name == "Thread (pooled)" || name == "QDBusConnection"))
                return true;
        }
        return false;
    }
} lastThreads;

}  // namespace
