import UI

// For what takes something away: selling, declining, deleting.
BigButton { style: Style.BgBarNegative }
