// Cards, their stacks, and what fingers do with them.
[assembly: SharedByGames]
