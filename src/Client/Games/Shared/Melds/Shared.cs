// Tables where players lay melds down, draw from a deck or a fire, and burn a card.
[assembly: SharedByGames]
