/*
 * Feeds small layouts as text to breachesOfLayoutRules() and compares the lines that come back
 * with what a table expects. The cases set forbidden forms beside allowed ones that look alike, so
 * a rule that grows too strict fails as well as one that grows too lax.
 */
#include "tests/support/printing.h"
#include "tools/layouts/layout_rules.h"

#include <gtest/gtest.h>

namespace {

struct Case {
    const char* layout;
    const char* breach;  // part of the only line; null for none
    // The path matters to the rules: the same colour is a breach here and allowed below engine/ui,
    // and so is the import of QtQuick.
    const char* path = "property/BuyInfo.qml";
};

TEST(LayoutRules, EachBreachIsFoundAndPlainLayoutsPass)
{
    const Case cases[] = {
        {"import UI\nBuyInfo { slider: shares; width: -12.5; names: [\"a\", shares]; align: Label.Center\n"
         "Slider { id: shares; look: Panel {} } }",
         nullptr},
        {"import UI\nBuyInfo { property alias hint: label.text; Label { id: label } }", nullptr},
        {"import UI\nBuyInfo { Label { id: label } Label { text: label.text } }", nullptr},
        {"import QtQuick\nItem {}", "BuyInfo.qml:1: imports QtQuick"},
        {"import QtQuick\nItem { width: parent.width }", nullptr, "engine/ui/Wrapper.qml"},
        {"import \"helpers.js\" as Helpers\nBuyInfo {}", "imports helpers.js"},
        {"import UI.Layouts\nimport Property.Layouts\nimport UI\nimport Property\nBuyInfo {}", nullptr},
        {"import UI\nimport UI.Layouts\nBuyInfo {}", ":2: imports UI.Layouts after classes"},
        {"import UI\nBuyInfo {\n function f() {} }", ":3: holds a function"},
        {"import UI\nBuyInfo { width: 3 * 4 }", "'width' is no literal"},
        {"import UI\nBuyInfo { width: parent.width }", "'width' is no literal"},
        {"import UI\nBuyInfo { onClicked: { buy() } }", "'onClicked' is no literal"},
        {"import UI\nBuyInfo { property int count: 3 + 4 }", "'count' is no literal"},
        {"import UI\nBuyInfo { anchors.left: shares }", "uses anchors"},
        {"import UI\nBuyInfo { anchors { margins: 3 } }", "uses anchors"},
        {"import UI\nBuyInfo { Fade on x {} }", "animates by itself"},
        {"import UI\nBuyInfo { color: \"#1FA971\" }", "has the colour #1FA971"},
        {"import UI\nBuyInfo { color: \"#1FA971\" }", nullptr, "engine/ui/Plain.qml"},
        {"import UI\nBuyInfo { caption.text: \"Buy\" }", "has the text \"Buy\" in place of a key"},
        {"import UI\nBuyInfo { key: \"buy\"; text: \"<sprite name=a> x2\" }", nullptr},
        {"import UI\nBuyInfo {", "BuyInfo.qml:2: "},
    };
    for (const Case& one : cases) {
        const QStringList found = breachesOfLayoutRules(one.path, one.layout);
        // A breach must give exactly one line. A layout that breaks two rules fails here even if
        // one of the lines matches, so a new case should break a single rule.
        if (!one.breach)
            EXPECT_EQ(found, QStringList()) << one.layout;
        else if (found.size() != 1 || !found[0].contains(one.breach))
            ADD_FAILURE() << one.layout << "\n  gave: " << found.join(" | ").toStdString();
    }
}

}  // namespace
