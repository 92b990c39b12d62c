/*
 * Defines one text as a constant known at compile time.
 */
#pragma once

constexpr const char* GREETING = "greting_label";
