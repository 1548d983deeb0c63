using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.GameListState>]

namespace Quorzel;

/// <summary>The lobby of the chosen game, the table to go to, and the table the player is at.</summary>
public sealed class GameListState : Slice<GameListState>
{
    public GamesLeaderboards? leaderboards;
    public string? leaderboardWeek;

    /// <summary>The public tables.</summary>
    public PublicListGame[]? games;
    public string? gameName;
    public string? gamePassword;
    public long? goToGame;
    public bool? isRecording;

    /// <summary>Has at least an "id", which is 0 away from any table.</summary>
    public JObject? currentGame = NoGame();

    public static JObject NoGame() => new() { ["id"] = 0 };
}
