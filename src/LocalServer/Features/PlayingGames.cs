using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables;

[assembly: Feature<PlayingGames>]

namespace Quorzel.LocalServer.Features;

/// <summary>Which games are offered where, and how their tables look.</summary>
sealed class PlayingGames : Feature
{
    static readonly string[] New = ["Leekha", "Batak", "TarneebEgyptian"];

    public override JObject Constants(Uri server) =>
        new() { ["quick_game_modules"] = TableGames.QuickModules.ToJson(), ["portrait_only_games"] = NewPlayer.Games.ToJson() };

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["new_game_summary"] = NewerScreens,
            ["new_player_turn"] = NewerScreens,
            ["new_ingame_cards_stacker"] = NewerScreens,
            ["king_moment_experiment"] = true,
            ["trix_close_doubled_cards_friendly"] = true,
            ["show_estimation_mini_bola"] = true,
        };

    public override JObject Profile(Account player, Uri server) =>
        new()
        {
            ["default_games"] = player.FavouriteGames.ToJson(),
            ["popular_games"] = NewPlayer.Games.ToJson(),
            ["home_hidden_games"] = new JArray(),
            ["games_banners"] = new JArray(
                New.Select(
                    (game, i) =>
                        new JObject
                        {
                            ["id"] = i + 1,
                            ["game_module"] = game,
                            ["banner_image"] = new Uri(server, $"pictures/banners/{game}.png").AbsoluteUri,
                        }
                )
            ),
        };
}
