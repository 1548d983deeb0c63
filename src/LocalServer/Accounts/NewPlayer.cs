using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Accounts;

/// <summary>What a new account starts with: enough for home to look lived in.</summary>
static class NewPlayer
{
    public static readonly IReadOnlyList<string> Games =
    [
        "Vavader", "TrixComplex", "Handgame", "Baloot", "Basra", "Dominoes", "Estimation", "Ludo", "Pool",
    ];

    const int MostFavourites = 5;

    public static Account Create(long id) => new()
    {
        Id = id,
        Login = $"Guest{id}",
        ExperiencePoints = 2_340,
        Tokens = 24_850,
        SilverTokens = 320,
        FavouriteGames = [.. Games.Where(TableGames.Modules.Contains).Take(MostFavourites)],
    };
}
