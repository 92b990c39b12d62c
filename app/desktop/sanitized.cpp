// Linked into the client of the sanitizers' build only.

// Graphics drivers are unloaded at exit, and what they still hold then looks like a leak without a name.
extern "C" int dlclose(void*) { return 0; }
