#pragma once
#include "engine/object/layout_part.h"
#include "market/auctions/auction_list.h"
#include "ui/tabs/tab.h"

namespace Market {

// The running auctions as a page of a tab group. Its layout is AuctionsPage.
class AuctionsContent : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Market::AuctionList, auctionList)

public:
    using Tab::Tab;

    void OnTabOpen() override
    {
        Tab::OnTabOpen();
        auctionList->Open();
    }

    void OnTabClose() override
    {
        Tab::OnTabClose();
        auctionList->Close();
    }
};

}  // namespace Market
