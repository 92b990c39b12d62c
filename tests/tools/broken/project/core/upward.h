#include "ui/bars/top_mask.h"
