import Account.Layouts
import Account

OtherProfileScreenCanvas {
    profilePlayerInfo: page.player
    propertiesValue: page.worth
    profilePortfolioInfo: page.portfolio
    profileAchievementInfo: page.achievements
    profileCollectionInfo: page.collections
    exitButton: page.exit
    scrolled: page.column
    loadFailed: page.loadFailed

    ProfilePage { id: page; titleKey: "profile_other_title"; showsLevelProgress: false; showsThresholds: false }
}
