import Engine.Ui

// The agent, as its pin on the map shows it.
Image {
    picture: "assets_markers_combined/pin_agent"
    keepAspect: true
    catchesPointers: false
}
