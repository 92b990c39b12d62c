#pragma once

inline int forgotten() { return 0; }
