#pragma once

class Page {
    Auxiliary::Retry m_loads;
};
