#pragma once
#include "engine/reactive/patience.h"
