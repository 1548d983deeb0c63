namespace Quorzel.LocalServer.Accounts;

/// <summary>Someone who lives on this server: a friend of every player, and an opponent at the tables.</summary>
sealed record Resident(long Id, string Login, int Level, string Portrait)
{
    public static readonly IReadOnlyList<Resident> All =
    [
        new(11, "سلمى", 14, "salma"), new(12, "Karim", 9, "samir"), new(13, "أبو ليث", 31, "faisal"), new(14, "Nour", 6, "nour"),
        new(15, "هدى", 22, "huda"), new(16, "Omar_77", 18, "omar"), new(17, "ليان", 4, "layla"), new(18, "Yousef", 12, "yousef"),
        new(19, "أم خالد", 27, "amina"), new(20, "Tala", 8, "layla"), new(21, "فارس", 16, "idris"), new(22, "Rami", 11, "samir"),
    ];

    /// <summary>Those who are only seen in rankings and the like: nothing is known of them but name and level.</summary>
    public const int FirstGuest = 200, Guests = 800;

    /// <summary>The account of a resident or a guest, as it begins; null for any other id.</summary>
    public static Account? AccountOf(long id) => All.FirstOrDefault(resident => resident.Id == id) is { } resident
        ? resident.Begin()
        : id is >= FirstGuest and < FirstGuest + Guests ? new() { Id = id, Login = $"Guest{id}", ExperiencePoints = Levels.StartOf((int)(id % 17) + 1) } : null;

    Account Begin() => new() { Id = Id, Login = Login, ExperiencePoints = Levels.StartOf(Level) };

    /// <summary>In the form that players' pictures are written in: a kind and its value.</summary>
    public static string AvatarOf(Uri server, long id) => "custom:" + new Uri(server, $"pictures/avatars/{id}.png").AbsoluteUri;
}
