using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<PlayingGames>]

namespace Quorzel.LocalServer.Features;

/// <summary>Which games are offered where, and how their tables look.</summary>
sealed class PlayingGames : Feature
{
    public override JObject Constants(Uri server) => new()
    {
        ["quick_game_modules"] = NewPlayer.Games.ToJson(),
        ["portrait_only_games"] = NewPlayer.Games.ToJson(),
    };

    public override JObject Settings(ApiRequest visit) => new()
    {
        ["new_game_summary"] = NewerScreens,
        ["new_player_turn"] = NewerScreens,
        ["new_ingame_cards_stacker"] = NewerScreens,
    };

    public override JObject Profile(Account player, Uri server) => new()
    {
        ["default_games"] = player.FavouriteGames.ToJson(),
        ["popular_games"] = NewPlayer.Games.ToJson(),
    };
}
