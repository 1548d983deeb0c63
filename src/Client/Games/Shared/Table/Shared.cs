// What stands at every table: seats, corners, buttons, popups.
[assembly: SharedByGames]
