import QtQuick

// One line of text being edited, with the system's keyboards, composition and selection. Made by TextField.
TextInput {
    activeFocusOnPress: true
    selectByMouse: true
    clip: true
    verticalAlignment: TextInput.AlignVCenter
    selectionColor: "#9BDDC1"
    cursorDelegate: Rectangle {
        id: caret
        width: 4
        color: "#1FA971"
        visible: (parent as TextInput).cursorVisible
        SequentialAnimation on opacity {
            running: caret.visible
            loops: Animation.Infinite
            PropertyAction { value: 1 }
            PauseAnimation { duration: 530 }
            PropertyAction { value: 0 }
            PauseAnimation { duration: 530 }
        }
    }
}
