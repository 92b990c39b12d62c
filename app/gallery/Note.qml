import Engine.Ui
import UI

PopupContent {
    sizeDelta: "816x240"
    components: VerticalGroup { spacing: 24; align: Group.MiddleCenter }
    TranslatableText { key: "trends_current_label"; style: TextStyle.Title; align: Label.Center }
    TranslatableText { key: "trends_info_tooltip"; style: TextStyle.BodySoft; align: Label.Center }
}
