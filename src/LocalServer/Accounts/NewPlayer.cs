using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Accounts;

/// <summary>What a new account starts with: enough for home to look lived in.</summary>
static class NewPlayer
{
    public static readonly IReadOnlyList<string> Games =
    [
        "Vavader", "TrixComplex", "Handgame", "Baloot", "Basra", "Dominoes", "Estimation", "Ludo", "Pool",
    ];

    /// <summary>Leaves a place for a game that the player chooses himself.</summary>
    const int MostFavourites = 4;

    /// <summary>A cover that moves, and one that doesn't.</summary>
    static readonly int[] belongings = [701, 703];

    public static Account Create(long id, LocalServerOptions options) => new()
    {
        Id = id,
        Login = $"Guest{id}",
        ExperiencePoints = (Levels.StartOf(options.Level) + 3 * Levels.StartOf(options.Level + 1)) / 4,
        HighestLevel = options.Level,
        PremiumDays = options.PremiumDays,
        Tokens = 24_850,
        SilverTokens = 320,
        Items = [.. belongings.Select((item, i) => new OwnedItem { Id = i + 1, ItemId = item })],
        LastItem = belongings.Length,
        FavouriteGames = [.. Games.Where(TableGames.Modules.Contains).Take(MostFavourites)],
    };
}
