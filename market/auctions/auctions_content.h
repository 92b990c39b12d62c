#pragma once
#include "engine/object/layout_part.h"
#include "market/auctions/auction_list.h"
#include "ui/tabs/tab.h"

namespace UI::Screens::Marketplace {

// The running auctions as a page of a tab group. Its layout is AuctionsPage.
class AuctionsContent : public UI::TabsGroup::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Marketplace::AuctionList, auctionList)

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

}  // namespace UI::Screens::Marketplace
