import Engine.Object
import Engine.Ui

Panel {
    objectName: "boot"
    stretch: true
    Panel { x: 200; y: 300; width: 400; height: 300; radius: 36; shadow: 30 }
}
