// Bidding, trumps and tricks, as Vavader and its many relatives have them.
[assembly: SharedByGames]
