import Engine.Ui

// The light that an IdleShimmerCompositeButton moves over its button.
Node {
    anchorMin: "-0.5,0"
    anchorMax: "-0.5,1"
    offsetMin: "-60,-40"
    offsetMax: "60,40"
    rotation: 18
    active: false
    Panel { anchorMin: "0,0"; anchorMax: "0.6,1"; margin: 0; alpha: 0.35; catchesPointers: false }
    Panel { anchorMin: "0.72,0"; anchorMax: "0.9,1"; margin: 0; alpha: 0.25; catchesPointers: false }
}
