/*
 * Holds two private integers, both zero from the start.
 */
#pragma once

class HalfMarked {
    int m_count = 0;
    int most = 0;
};
