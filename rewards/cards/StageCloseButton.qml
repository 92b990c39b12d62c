import UI.Layouts

// Beside the StageTitle.
RoundButton { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; width: 108; height: 108; anchoredPosition: "450,720"; glyph: "close" }
