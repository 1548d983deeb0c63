// Dice, for every game that throws them.
[assembly: SharedByGames]
