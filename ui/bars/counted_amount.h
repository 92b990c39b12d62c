#pragma once
#include "engine/text/big_integer.h"

#include <memory>

namespace UI {

class ExtendedText;

// An amount in short notation that counts up or down to its new value. The first one just appears.
class CountedAmount {
public:
    static constexpr double SECONDS = 0.7;

    void Show(ExtendedText* text, const Engine::BigInteger& amount);
    // After a change of the language, whose numbers look different.
    void WriteAnew(ExtendedText* text) const;

private:
    static void write(ExtendedText* text, const Engine::BigInteger& amount);

    std::shared_ptr<Engine::BigInteger> m_shown;
    Engine::BigInteger m_target;
};

}  // namespace UI
