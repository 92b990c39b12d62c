import Market
Node {}
