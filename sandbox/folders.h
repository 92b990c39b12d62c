#pragma once

// Where the sandbox finds what it serves.
namespace Sandbox::Folders {

extern const char* const TEXTS;
extern const char* const ART;
extern const char* const PICTURES;

}  // namespace Sandbox::Folders
