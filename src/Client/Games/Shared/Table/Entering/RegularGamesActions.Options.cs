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
        var options = new JObject();
        if (gameName is "Vavader" or "Tarneeb400" or "TarneebEgyptian")
            options["final_score"] = 31;
        else if (gameName == "KoutBo4")
            options["final_score"] = 101;
        else if (gameName == "Baloot")
            options["qoyod"] = "false";
        options["play_timeout"] = GameStore.GetGame(gameName)?.UsualSpeed ?? 20;
        return new JObject
        {
            [GameOptions] = options,
            ["num_players"] = gameName is "Concan" or "Ludo" or "SnakesAndLadders" ? 2 : 4,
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
