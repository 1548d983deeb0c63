// Boards between two players, and the table that is brought near for them.
[assembly: SharedByGames]
