import Engine.Object
import Engine.Ui

Scrollbar {
    width: 12
    handle: grip
    Panel { id: grip; stretch: true; radius: 6; color: "#B9C5D8" }
}
