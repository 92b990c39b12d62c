#pragma once
#include <QString>

namespace Game {

// Where the purchase of a venue's shares starts. The backend prices the agent's and the portfolio's apart.
class PurchaseContext {
public:
    static const PurchaseContext Undefined, Player, Agent, Portfolio;
    static constexpr bool isValue = true;

    constexpr PurchaseContext() = default;

    // Null where nothing is sent.
    QString RequestParamValue() const
    {
        if (kind == Kind::Agent)
            return QStringLiteral("agent");
        return kind == Kind::Portfolio ? QStringLiteral("portfolio") : QString();
    }
    bool IsRequestParam() const { return !RequestParamValue().isEmpty(); }
    QString ToString() const { return RequestParamValue(); }
    friend constexpr bool operator==(PurchaseContext, PurchaseContext) = default;

private:
    enum class Kind { Undefined, Player, Agent, Portfolio };
    constexpr explicit PurchaseContext(Kind from) : kind(from) {}
    Kind kind = Kind::Undefined;
};

inline constexpr PurchaseContext PurchaseContext::Undefined{Kind::Undefined};
inline constexpr PurchaseContext PurchaseContext::Player{Kind::Player};
inline constexpr PurchaseContext PurchaseContext::Agent{Kind::Agent};
inline constexpr PurchaseContext PurchaseContext::Portfolio{Kind::Portfolio};

}  // namespace Game
