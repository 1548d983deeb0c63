using Newtonsoft.Json.Linq;

namespace Quorzel;

public static partial class RegularGamesActions
{
    internal const string GameOptions = "game_options";
    const string AppTheme = "app_theme_id";

    /// <summary>The properties of a new table, for players to change before it is opened.</summary>
    /// <param name="clubGame">The table belongs to the club on display.</param>
    public static JObject DefaultGameOptions(string gameName, bool clubGame)
    {
        var (game, options) = (GameStore.GetGame(gameName), new JObject());
        foreach (var choice in game?.Choices ?? [])
        {
            if (choice.Otherwise is { } value)
                options[choice.Key] = value;
        }
        if (game is { HasQoyod: true })
            options["qoyod"] = "false";
        options["play_timeout"] = game?.UsualSpeed ?? 20;
        return new JObject
        {
            [GameOptions] = options,
            ["num_players"] = game?.UsualSeats ?? 4,
            ["password"] = "",
            ["by_level"] = 1,
            ["no_guests"] = true,
            ["group_only"] = clubGame,
            ["group_id"] = clubGame && LocationHelper.GetPathID(UniduxWrapper.State, "InClub") is not 0 and var club ? club : null,
            ["no_kick_or_reseat"] = true,
            ["punishable"] = false,
            ["voice_chat"] = false,
            ["send_to_chat"] = clubGame,
            [AppTheme] = SignedIn.Settings?.app_theme_id,
        };
    }

    /// <summary>Adds what every way to a table tells; changes the options given.</summary>
    public static JObject EssentialGameOptions(JObject? extraInfo)
    {
        var options = extraInfo is { Count: > 0 } ? extraInfo : [];
        if (!options.ContainsKey(AppTheme))
            options[AppTheme] = SignedIn.Settings?.app_theme_id;
        return options;
    }
}
