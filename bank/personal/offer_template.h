#pragma once
#include "bank/offers/personalized_offer.h"
#include "ui/text/extended_text.h"

// The backend chooses an offer's rewards and pictures; its template says where they appear.
namespace Bank {

// A label that shows the reward of one slot:  OfferRewardSlot { slotId: "slot_1"; reward: OfferRewardSlot.Coins }
class OfferRewardSlot : public UI::ExtendedText {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString slotId MEMBER ID FINAL)
    Q_PROPERTY(RewardSlotReward reward MEMBER Reward FINAL)

public:
    // In small letters, the names are the backend's codes.
    enum RewardSlotReward {
        Coins = 1,
        Cash = 2,
        Accountant = 3,
        Tarvenor = 4,
        Lawyer = 6,
        Innovator = 7,
        Auctioner = 8,  // sic
        Zantho = 9,
    };
    Q_ENUM(RewardSlotReward)

    using ExtendedText::ExtendedText;
    // Whether the offer has that reward in that slot; else the label stays as it is.
    bool SetupRewardSlot(const Offer& offer);

    QString ID;
    RewardSlotReward Reward = Coins;
};

// A component of an image that shows the offer's picture of one placement. Beside it stands what loads the picture: a
// RemotePicture for an address, a RuntimeTextureBundleLoader for the name of a card's artwork.
class BlueprintImagePlacement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString imagePlacement MEMBER ImagePlacement FINAL)

public:
    using Behaviour::Behaviour;
    void SetupImage(const Offer& offer);

    QString ImagePlacement;
};

// The root of a template: fills the slots and placements below it.
class OfferTemplate : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use OfferItem")

public:
    using Behaviour::Behaviour;
    // Whether each slot has its reward.
    bool SetupRewards(const Offer& offer);
    void SetupImages(const Offer& offer);
};

}  // namespace Bank
