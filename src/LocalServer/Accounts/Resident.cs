using Newtonsoft.Json.Linq;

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

    const int Friend = 1;

    public JArray AsFriend(Uri server, bool online) =>
        [Id, Login, AvatarOf(server, Id), null!, Friend, 0, null!, "", 1_700_000_000 + Id, online, ""];

    /// <summary>In the form that players' pictures are written in: a kind and its value.</summary>
    public static string AvatarOf(Uri server, long id) => "custom:" + new Uri(server, $"pictures/avatars/{id}.png").AbsoluteUri;
}
