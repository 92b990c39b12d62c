import UI

// For what can be done besides the main action.
BigButton { style: Style.HyperlinkButtonPressedHighlight }
