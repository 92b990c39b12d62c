/*
 * Defines the function that its header declares; it returns 0.
 */
#include "ui/unused.h"

int forgotten() { return 0; }
