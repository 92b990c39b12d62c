import Engine.Ui

// Things side by side that share the width.
HorizontalGroup { spacing: 24; expandWidth: true }
