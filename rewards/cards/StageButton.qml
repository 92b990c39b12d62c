import UI.Layouts

// The one thing to do under a reward on the backdrop.
BigButton { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "600x132"; anchoredPosition: "0,-600" }
