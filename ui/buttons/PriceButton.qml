import UI

// A main button whose text ends with a price, its currency's sign before the amount. It can show a discount:
//     ButtonExtensions::setDiscount(button, StringUtils::IconCoins, 100, 80, true);
BigButton {
    components: DiscountableButton {}
}
