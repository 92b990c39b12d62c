/*
 * Checks a price field with plus and minus buttons. The buttons step the value and stay within the
 * limits, while typed text is taken over unchecked against them until editing ends. The tests
 * drive the real child widgets and compare the numeric value with the text on show.
 */
#include "tests/ui/buttons/widget_test.h"
#include "ui/buttons/price_input_with_buttons.h"

using Engine::BigInteger;
using UI::PriceInputWithButtons;

namespace {

class PriceInputTest : public WidgetTest {
protected:
    PriceInputWithButtons* input = layout<PriceInputWithButtons>(
        "PriceInputWithButtons { priceInputField: field; pricePlusButton: plus; priceMinusButton: minus;"
        " TextField { id: field; label: caption; Label { id: caption } } Button { id: plus } Button { id: minus } }");
    // Declared after input because its initialiser reads it.
    Engine::TextField* field = input->priceInputField;
    int value() const { return int(input->InputValue.value().toInt64()); }
};

TEST_F(PriceInputTest, StepsGrowWithTheAmountAndKeepToTheLimits)
{
    // A step goes to the next multiple of the amount's leading power of ten: 150 goes up to 200
    // and down to 100. An exact power goes down by the smaller step, so 100 becomes 90, and 0
    // stays at the minimum.
    const struct {
        int from, up, down, min, max;
    } cases[] = {
        {0, 1, 0, 0, 100000},      {9, 10, 8, 0, 100000},      {10, 20, 9, 0, 100000},   {99, 100, 90, 0, 100000},
        {100, 200, 90, 0, 100000}, {150, 200, 100, 0, 100000}, {480, 500, 400, 50, 500}, {60, 70, 50, 50, 500},
    };
    for (const auto& c : cases) {
        input->SetValueLimits(c.min, c.max, c.from);
        input->pricePlusButton->click();
        EXPECT_EQ(value(), c.up) << c.from;
        EXPECT_EQ(field->text(), QString::number(c.up));
        // The click on plus has moved the value, so it is put back before minus is tried.
        input->SetInitValue(c.from);
        input->priceMinusButton->click();
        EXPECT_EQ(value(), c.down) << c.from;
    }
}

TEST_F(PriceInputTest, TypingIsTakenAsItIsAndItsEndKeepsToTheLimits)
{
    input->SetValueLimits(10, 500, 100);
    const struct {
        const char* typed;
        int during, after;
        // The text is rewritten only when the value had to be moved into the limits; 45 lies
        // within them, so its sprite tag stays.
        const char* shown;
    } cases[] = {
        {"20", 20, 20, "20"},       {"7", 7, 10, "10"},
        {"9000", 9000, 500, "500"}, {"<sprite index=1>45", 45, 45, "<sprite index=1>45"},
        {"", 0, 10, "10"},
    };
    for (const auto& c : cases) {
        field->setText(QString::fromLatin1(c.typed));
        EXPECT_EQ(value(), c.during) << c.typed;
        field->onEndEdit(field->text());
        EXPECT_EQ(value(), c.after) << c.typed;
        EXPECT_EQ(field->text(), QString::fromLatin1(c.shown));
    }
    field->setText(QStringLiteral("45"));
    // The last number is 2^63, one more than a signed 64-bit integer holds. Refused text gives way
    // to the last good one.
    for (const char* const wrong : {"12x", "-", "9223372036854775808"}) {
        TestSupport::expectLog(QStringLiteral("Input invalid value"));
        field->setText(QString::fromLatin1(wrong));
        EXPECT_EQ(field->text(), QStringLiteral("45")) << wrong;
    }
}

}  // namespace
