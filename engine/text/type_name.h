#pragma once
#include <QString>

#include <string_view>

namespace Engine {

namespace TypeNameDetail {
template <class T>
constexpr std::string_view signature()
{
    return __PRETTY_FUNCTION__;
}
}

// The name of a type with its namespaces, as text: "Services.PortfolioService".
template <class T>
QString fullTypeName()
{
    constexpr std::string_view signature = TypeNameDetail::signature<T>();
    constexpr std::size_t begin = signature.find("T = ") + 4;
    constexpr std::string_view name = signature.substr(begin, signature.rfind(']') - begin);
    return QString::fromLatin1(name.data(), qsizetype(name.size())).replace(QLatin1String("::"), QLatin1String("."));
}

// The name alone: "PortfolioService", "QList<Server.Announcement>".
template <class T>
QString typeName()
{
    const QString name = fullTypeName<T>();
    return name.mid(name.lastIndexOf(u'.', name.indexOf(u'<')) + 1);
}

}  // namespace Engine
