import Gallery.Layouts
import UI.Layouts
import Engine.Ui
import Gallery
import UI

Page {
    Card {
        title: "Language"
        Line {
            SecondaryButton { text: "English"; components: LanguageChoice { code: "en" } }
            SecondaryButton { text: "Deutsch"; components: LanguageChoice { code: "de" } }
            SecondaryButton { objectName: "arabic"; text: "العربية"; components: LanguageChoice { code: "ar" } }
        }
        TranslatableText { key: "sort_title"; style: TextStyle.Title }
        TranslatableText { key: "trends_info_tooltip"; style: TextStyle.Body }
    }
    Card {
        title: "Both directions"
        ExtendedText { text: "Rent of 1,250 a day, since Monday."; style: TextStyle.Body }
        ExtendedText { text: "إيجار 1,250 في اليوم منذ يوم الاثنين."; style: TextStyle.Body }
    }
    Card {
        title: "Looks"
        Line {
            ExtendedText { text: "Title"; style: TextStyle.Title }
            ExtendedText { text: "1,234,567"; style: TextStyle.Figure }
        }
        Line {
            ExtendedText { text: "Body"; style: TextStyle.Body }
            ExtendedText { text: "Bold"; style: TextStyle.BodyBold }
            ExtendedText { text: "Soft"; style: TextStyle.BodySoft }
            ExtendedText { text: "+12%"; style: TextStyle.BodyPositive }
            ExtendedText { text: "-8%"; style: TextStyle.BodyNegative }
            ExtendedText { text: "Small"; style: TextStyle.Small }
        }
        ExtendedText { style: TextStyle.Number; components: Sample { kind: Sample.Currencies } }
        EmojiExtendedText { style: TextStyle.Body; components: Sample { kind: Sample.TypedName } }
    }
    Card {
        title: "Avatars"
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleCenter
            FramedAvatar { components: AvatarSample { level: 1 } }
            FramedAvatar { components: AvatarSample { face: "fox"; level: 12 } }
            FramedAvatar { components: AvatarSample { face: "greta"; level: 35 } }
            FramedAvatar { components: AvatarSample { face: "owl"; level: 120 } }
            FramedAvatar { showFrame: false; components: AvatarSample { face: "jun" } }
        }
    }
}
