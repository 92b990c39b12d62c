import Engine.Ui
import UI

PopupContent {
    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "816x240"
    components: VerticalGroup { spacing: 24; align: Group.MiddleCenter }
    TranslatableText { key: "trends_current_label"; style: TextStyle.Title; align: Label.Center }
    TranslatableText { key: "trends_info_tooltip"; style: TextStyle.BodySoft; align: Label.Center }
}
