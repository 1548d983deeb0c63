namespace Quorzel.LocalServer.Accounts;

/// <summary>A computer partner, whom players choose to play on their side. Nobody meets him anywhere else.</summary>
sealed record Character(long Id, string Login, string Portrait)
{
    const int Level = 20;

    public static readonly IReadOnlyList<Character> All =
    [
        new(101, "Shahin", "falcon"),
        new(102, "Hakima", "owl"),
        new(103, "Makkar", "fox"),
        new(104, "Sabir", "camel"),
        new(105, "Lulu", "cat"),
        new(106, "Dalil", "hoopoe"),
    ];

    /// <summary>Null for any other id.</summary>
    public static Account? AccountOf(long id) =>
        All.FirstOrDefault(character => character.Id == id) is { } known
            ? new()
            {
                Id = id,
                Login = known.Login,
                ExperiencePoints = Levels.StartOf(Level),
            }
            : null;
}
