import Rewards
import Rewards.Layouts

LootboxCardMaker {
    lootboxRewardCard: PlainRewardCard {}
    venueRewardCard: VenueRewardCard {}
    premiumVenueRewardCard: PremiumRewardCard {}
}
