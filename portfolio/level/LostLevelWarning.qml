import Engine.Ui
import UI

// Beside whatever parts with shares: what is being built goes with the last one.
TranslatableText { key: "property_level_lost"; style: TextStyle.Small; textColor: Style.Negative }
