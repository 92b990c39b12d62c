#pragma once
#include "account/sign_in/provider_controller.h"
#include "tests/support/screens_test.h"
#include "ui/locale/localization_manager.h"

// The screens with a player before them, and the texts of the game. Call signIn() first.
class PlayerScreensTest : public ScreensTest {
protected:
    explicit PlayerScreensTest(Flyouts flyouts = Flyouts::OfGallery) : ScreensTest(nullptr, flyouts) {}
    ~PlayerScreensTest() override
    {
        Account::ProviderController::Destroy();
        UI::LocalizationManager::Reset();
    }

    void signIn(Core::SignInProvider provider = Core::SignInProvider::GUEST)
    {
        Account::ProviderController::Initialize();
        EXPECT_TRUE(finish(Account::ProviderController::SignIn({}, provider)));
        EXPECT_TRUE(finish(UI::LocalizationManager::Init()));
        pass(1);  // what follows a sign-in
    }
    // From the top down.
    template <class Row>
    static std::vector<Row*> shownRows(const Engine::Behaviour* list)
    {
        auto rows = list->getAllBelow<Row>();
        std::erase_if(rows, [](Row* row) { return !row->isLive(); });
        std::ranges::sort(rows, std::greater(), [](Row* row) { return row->anchoredPosition().y(); });
        return rows;
    }
};
