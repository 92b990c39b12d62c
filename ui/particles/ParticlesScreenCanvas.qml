import Engine.Ui
import UI

// Above everything else; nothing of it can be touched.
Canvas {
    order: 95
    stretch: true
    components: ParticlesScreenCanvas {
        spawnParent: bursts
        cashPosition: cash
        coinsPosition: coins
        influPosition: influence
    }
    Node { id: bursts; stretch: true }
    Node {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-132"
        offsetMax: "0,-36"
        components: ParticlesBar { cashButton: cash; coinsButton: coins; influenceButton: influence }
        Node { id: cash; anchorMin: "0,0.5"; anchorMax: "0,0.5"; pivot: "0,0.5"; sizeDelta: "318x96" }
        Node { id: influence; anchorMin: "0,0.5"; anchorMax: "0,0.5"; pivot: "0,0.5"; sizeDelta: "318x96" }
        Node { id: coins; anchorMin: "0,0.5"; anchorMax: "0,0.5"; pivot: "0,0.5"; sizeDelta: "318x96" }
    }
}
