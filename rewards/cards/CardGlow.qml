import Engine.Ui

// The light around a card, on its canvas.
Image { stretch: true; margin: -72; picture: "assets_chests/card_glow"; catchesPointers: false }
