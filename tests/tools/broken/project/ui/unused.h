/*
 * Declares one function and defines another inline, returning 0.
 */
#pragma once

int forgotten();

inline int lost()
{
    const int all = 0;
    return all;
}
