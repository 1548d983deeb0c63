// What a game is to the rest of the client: its module, its state, and the ways into it.
[assembly: SharedByGames]
