/*
 * Gives a page one retry of its own, held by value.
 */
#pragma once

class Page {
    Core::Retry m_loads;
};
