#pragma once

namespace Platform {

// What scripts can order of the phone's services, and ask about them, beyond the `sdk` lines:
//     device message {"data":{"text":"rateus"}}      device link https://…      device remote KEY VALUE
//     open advert FreeCoins                          as a screen that offers the video would
//     expect event "screen_load" {"success":1}       expect referral PLAYER CAMPAIGN       expect trace MapScreen
//     expect opened ADDRESS                          in the browser or the store
//     expect unfinished 0                            purchases that the store holds: paid for, not delivered
void addPhoneOrders();

}  // namespace Platform
