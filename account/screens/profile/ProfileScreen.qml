import Account.Layouts
import Account

ProfileScreenCanvas {
    profilePlayerInfo: page.player
    propertiesValue: page.worth
    profilePortfolioInfo: page.portfolio
    profileAchievementInfo: page.achievements
    profileCollectionInfo: page.collections
    exitButton: page.exit
    scrolled: page.column
    loadFailed: page.loadFailed

    ProfilePage { id: page; titleKey: "profile_own_title" }
}
