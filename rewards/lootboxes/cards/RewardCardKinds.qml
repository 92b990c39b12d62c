import Rewards.Layouts
import Rewards

LootboxCardMaker {
    lootboxRewardCard: PlainRewardCard {}
    venueRewardCard: VenueRewardCard {}
    premiumVenueRewardCard: PremiumRewardCard {}
}
