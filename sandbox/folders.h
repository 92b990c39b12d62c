#pragma once

// Where the stand-in finds what it serves.
namespace Sandbox::Folders {

extern const char* const TEXTS;
extern const char* const ART;
extern const char* const PICTURES;

}  // namespace Sandbox::Folders
