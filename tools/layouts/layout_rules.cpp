/*
 * Checks the text of a QML layout against the rules for layouts and returns one line for each
 * breach, as path, line and reason. The text is parsed with Qt's own QML parser, and Rules walks
 * the resulting tree, judging imports, members and bindings as it meets them. Layouts have to stay
 * plain data: values are literals, ids or simple references, without functions, signals or
 * anchors. Files under engine/ and app/ may have colours, radii and words of their own, but the
 * other rules hold for them too.
 */
#include "tools/layouts/layout_rules.h"

#include <QRegularExpression>
#include <private/qqmljsast_p.h>
#include <private/qqmljsengine_p.h>
#include <private/qqmljslexer_p.h>
#include <private/qqmljsparser_p.h>

using namespace QQmlJS;

namespace {

// The parser keeps a dotted name as a linked list, one node for each part: UI, then Layouts, gives
// "UI.Layouts".
QString wholeName(const AST::UiQualifiedId* part)
{
    QStringList parts;
    for (; part; part = part->next)
        parts += part->name.toString();
    return parts.join('.');
}

// An instance serves one file, as the breaches and m_hasClasses build up during the walk. A
// visit() that returns true lets the walk go on into the children; false ends it there.
class Rules : public AST::Visitor {
public:
    explicit Rules(const QString& path)
        : m_path(path), m_isExempt(path.startsWith("engine/") || path.startsWith("app/"))
    {
    }

    QStringList breaches;

    void report(const SourceLocation& place, const QString& what)
    {
        breaches += QString("%1:%2: %3").arg(m_path).arg(place.startLine).arg(what);
    }

private:
    bool visit(AST::UiImport* import) override
    {
        // An import without a URI names a file or folder by a string, and is a breach whatever it
        // names.
        const QString module = import->importUri ? wholeName(import->importUri) : import->fileName.toString();
        if (!import->importUri || module.startsWith("Qt"))
            report(import->firstSourceLocation(), "imports " + module + ", which is no module of ours");
        // Of two types with one name the later import's counts: a class must win over the layout that bears its name.
        if (!module.endsWith(".Layouts"))
            m_hasClasses = true;
        else if (m_hasClasses)
            report(import->firstSourceLocation(), "imports " + module + " after classes, which would hide them");
        return true;
    }

    // The body is not walked: one report for the function is enough, and its statements are not
    // layout values.
    bool visit(AST::UiSourceElement* element) override
    {
        report(element->firstSourceLocation(), "holds a function");
        return false;
    }

    bool visit(AST::UiPublicMember* member) override
    {
        if (member->type == AST::UiPublicMember::Signal)
            report(member->firstSourceLocation(), "declares a signal");
        // An alias has to name its target by a path, so its right side is not judged as a value. A
        // property declared without a value has no statement to check.
        const bool alias = member->memberType && member->memberType->name == u"alias";
        if (member->statement && !alias)
            check(member->statement, member->name.toString());
        return false;
    }

    bool visit(AST::UiObjectBinding* binding) override
    {
        checkName(binding->qualifiedId);
        // This is the form "Type on property { }", by which QML attaches an animation or a
        // behaviour to a property.
        if (binding->hasOnToken)
            report(binding->firstSourceLocation(), "animates by itself");
        return true;
    }

    bool visit(AST::UiObjectDefinition* object) override
    {
        // The grouped form "anchors { ... }" parses as an object whose type is named anchors, so
        // checkName(), which sees "anchors.fill: ...", would miss it.
        if (object->qualifiedTypeNameId->name == u"anchors")
            report(object->firstSourceLocation(), "uses anchors");
        return true;
    }

    bool visit(AST::UiScriptBinding* binding) override
    {
        checkName(binding->qualifiedId);
        checkWords(binding);
        checkRadius(binding);
        check(binding->statement, binding->qualifiedId->name.toString());
        // check() has already looked at the value, so the walk need not enter it.
        return false;
    }

    void throwRecursionDepthError() override { report(SourceLocation(), "is nested too deeply"); }

    void checkName(const AST::UiQualifiedId* name)
    {
        if (name->name == u"anchors")
            report(name->firstSourceLocation(), "uses anchors");
    }

    // Only a bare number other than zero is a breach: "radius: 8" is reported, while "radius: 0"
    // and a reference such as Radius.Small pass. The pattern also covers single corners, such as
    // radiusTopLeft.
    void checkRadius(const AST::UiScriptBinding* binding)
    {
        const auto* const only = AST::cast<AST::ExpressionStatement*>(binding->statement);
        const auto* const number = only ? AST::cast<AST::NumericLiteral*>(only->expression) : nullptr;
        static const QRegularExpression corner("^radius((Top|Bottom)(Left|Right))?$");
        if (!m_isExempt && number && number->value != 0
            && corner.match(binding->qualifiedId->name.toString()).hasMatch())
            report(number->firstSourceLocation(), "has a radius of its own in place of one of Radius");
    }

    // Signs and digits read the same in every language.
    void checkWords(const AST::UiScriptBinding* binding)
    {
        // The last part of the name decides, so "caption.text" is checked like "text".
        const AST::UiQualifiedId* property = binding->qualifiedId;
        while (property->next)
            property = property->next;
        const auto* const only = AST::cast<AST::ExpressionStatement*>(binding->statement);
        const auto* const text = only ? AST::cast<AST::StringLiteral*>(only->expression) : nullptr;
        if (m_isExempt || !text || property->name != u"text")
            return;
        // Tags are removed first, since their letters are not shown. Two letters in a row then
        // make a word: "<b>12</b>" and "5 x 3" pass, "Rent" does not.
        static const QRegularExpression tags("<[^>]*>");
        static const QRegularExpression word("\\p{L}{2}");
        if (text->value.toString().remove(tags).contains(word))
            report(text->firstSourceLocation(), "has the text \"" + text->value.toString() + "\" in place of a key");
    }

    // Only a single expression can be a value, so a block or an if statement is reported before
    // isValue() is asked.
    void check(AST::Statement* statement, const QString& property)
    {
        const auto* const only = AST::cast<AST::ExpressionStatement*>(statement);
        if (!only || !isValue(only->expression))
            report(statement->firstSourceLocation(), '\'' + property + "' is no literal value, id or reference");
    }

    // Tells whether the node is plain data, and on the way reports literal colours. Such a string
    // still counts as a value, so it gives one breach and not two.
    bool isValue(AST::Node* node)
    {
        switch (node->kind) {
        case AST::Node::Kind_StringLiteral: {
            static const QRegularExpression colour("^#[0-9a-fA-F]{3,8}$");
            const auto* const text = AST::cast<AST::StringLiteral*>(node);
            if (!m_isExempt && colour.match(text->value.toString()).hasMatch())
                report(text->firstSourceLocation(), "has the colour " + text->value.toString() + " of its own");
            return true;
        }
        case AST::Node::Kind_NumericLiteral:
        case AST::Node::Kind_TrueLiteral:
        case AST::Node::Kind_FalseLiteral:
        case AST::Node::Kind_NullExpression:
        case AST::Node::Kind_IdentifierExpression:
            return true;
        case AST::Node::Kind_UnaryMinusExpression:
            // A minus is allowed only before a number: -5 passes, -x does not.
            return AST::cast<AST::NumericLiteral*>(AST::cast<AST::UnaryMinusExpression*>(node)->expression);
        case AST::Node::Kind_FieldMemberExpression: {
            // Label.Center or caption.text, but not parent.width: a place says by anchors how it follows its parent.
            const auto* const member = AST::cast<AST::FieldMemberExpression*>(node);
            const auto* const owner = AST::cast<AST::IdentifierExpression*>(member->base);
            // The owner has to be a plain name, so one dot is the limit: a.b passes, a.b.c does
            // not.
            return owner && owner->name != u"parent";
        }
        case AST::Node::Kind_ArrayPattern: {
            for (auto* entry = AST::cast<AST::ArrayPattern*>(node)->elements; entry; entry = entry->next) {
                // A gap, as in [1, , 2], has no element and fails. The entries are judged by the
                // same rules, so a nested array passes if all its own entries do.
                if (!entry->element || !entry->element->initializer || !isValue(entry->element->initializer))
                    return false;
            }
            return true;
        }
        // Calls, sums, conditions and the like end here, since they would have to be computed.
        default:
            return false;
        }
    }

    const QString m_path;
    const bool m_isExempt;      // from the style tables and the translations
    bool m_hasClasses = false;  // among the imports so far
};

}  // namespace

QStringList breachesOfLayoutRules(const QString& path, const QString& text)
{
    static const QRegularExpression wrapper("^import QtQuick", QRegularExpression::MultilineOption);
    // The wrappers around Qt's own types need its imports, so a file under engine/ is left out if
    // any of its lines begins with this import.
    if (path.startsWith("engine/") && wrapper.match(text).hasMatch())
        return {};
    // The engine owns the memory of the syntax tree and links lexer and parser. It is declared
    // first so that it is destroyed last.
    Engine engine;
    Lexer lexer(&engine);
    // Lines count from 1, and true selects QML rather than plain JavaScript.
    lexer.setCode(text, 1, true);
    Parser parser(&engine);
    Rules rules(path);
    // A text that does not parse gives the parser's error as its only breach, as there is no whole
    // tree to walk. The line is kept from going below zero because it becomes an unsigned number.
    if (parser.parse())
        AST::Node::accept(parser.ast(), &rules);
    else
        rules.report(SourceLocation(0, 0, quint32(std::max(0, parser.errorLineNumber())), 0), parser.errorMessage());
    return rules.breaches;
}
