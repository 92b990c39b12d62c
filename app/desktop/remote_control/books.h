#pragma once
#include "engine/script/script_facts.h"

// Whether the top bar and the open portfolio show these lines of the sandbox's books, and no venue besides.
Engine::ScriptFacts::Answer showsBooks(const QStringList& lines);
