using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>A place at a table: empty, a player's, or a resident's.</summary>
sealed class Seat
{
    public Account? Player { get; private set; }

    public Resident? Resident { get; private set; }

    public bool IsEmpty => Player is null && Resident is null;

    /// <summary>The player's application is in the background.</summary>
    public bool IsAway { get; set; }

    /// <summary>The player let a turn pass.</summary>
    public bool IsIdle { get; set; }

    public Turn? Turn { get; set; }

    public void Give(Account player) => (Player, Resident, IsAway, IsIdle) = (player, null, false, false);

    public void Give(Resident? resident) => (Player, Resident, IsAway, IsIdle) = (null, resident, false, false);

    public JToken Describe(Uri server)
    {
        if (Player is not null) return Describe(server, Player.Id, Player.Login, Levels.Of(Player.ExperiencePoints));
        return Resident is null ? JValue.CreateNull() : Describe(server, Resident.Id, Resident.Login, Resident.Level);
    }

    static JObject Describe(Uri server, long id, string login, int level) => new()
    {
        ["id"] = id,
        ["login"] = login,
        ["avatar"] = Resident.AvatarOf(server, id),
        ["level"] = level,
        ["active_custom_items"] = "",
    };
}
