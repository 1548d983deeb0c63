using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Accounts;

/// <summary>What a new account starts with: enough for home to look lived in.</summary>
static class NewPlayer
{
    public static readonly IReadOnlyList<string> Games =
    [
        "Vavader",
        "TrixComplex",
        "Handgame",
        "Baloot",
        "Basra",
        "Dominoes",
        "Estimation",
        "Ludo",
        "Pool",
    ];

    /// <summary>Leaves a place for a game that the player chooses himself.</summary>
    const int MostFavourites = 4;

    /// <summary>
    /// Covers that move and rest, a card back and a table; of one seat colour there are three to give away, of another a few
    /// hours are left. Two tickets pay for competitions,
    /// two emotes are not at hand yet, and a moment waits to be used.
    /// </summary>
    static readonly (int Item, double? Days, double Used)[] belongings =
    [
        (701, null, 0),
        (703, null, 0),
        (102, null, 0),
        (1104, 7, 0),
        (1104, 7, 0),
        (1104, 7, 0),
        (1105, 7, 6.8),
        (1114, 30, 0),
        (1122, 30, 0),
        (1202, 30, 0),
        (5102, 1, 0),
        (5301, null, 0),
        (5303, null, 0),
        (7, null, 0),
        (10, null, 0),
        (8301, null, 0),
    ];

    /// <summary>The id of the last piece that a player has had from the start.</summary>
    public static int LastPiece => belongings.Length;

    public static Account Create(long id, LocalServerOptions options) =>
        new()
        {
            Id = id,
            Login = $"Guest{id}",
            ExperiencePoints = (Levels.StartOf(options.Level) + 3 * Levels.StartOf(options.Level + 1)) / 4,
            HighestLevel = options.Level,
            PremiumDays = options.PremiumDays,
            Tokens = 24_850,
            SilverTokens = 320,
            Items =
            [
                .. belongings.Select(
                    (owned, i) =>
                        new OwnedItem
                        {
                            Id = i + 1,
                            ItemId = owned.Item,
                            Days = owned.Days,
                            UsedAt = owned.Used > 0 ? options.Time.GetUtcNow().AddDays(-owned.Used) : null,
                            IsTransferable = owned.Days is not null,
                        }
                ),
            ],
            LastItem = LastPiece,
            FavouriteGames = [.. Games.Where(TableGames.Modules.Contains).Take(MostFavourites)],
        };
}
