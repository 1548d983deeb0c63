using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class CoplayersHelper
{
    static List<Coplayer> Known => UniduxWrapper.State.GetState<FriendsState>().Coplayers;

    /// <summary>The newest first.</summary>
    public static List<Coplayer> GetCoPlayersWithRelation(int relation) =>
        [.. Known.Where(player => player.relation == relation).OrderByDescending(player => player.created_at)];

    public static Coplayer? GetCoplayer(long id) => Known.Find(player => player.Id == id);

    /// <summary>A friend.</summary>
    public static bool IsCoplayer(long uid) => Known.Exists(player => player.Id == uid && player.relation == FRIENDS);

    public static bool IsPending(long uid) => Known.Exists(player => player.Id == uid && player.relation == PENDING);

    public static int GetRequestsCount(List<Coplayer> coplayers) => coplayers.Count(player => player.relation == WAITING);

    /// <summary>A friend may be asked to the player's table.</summary>
    public static bool ShouldRenderInviteToButton(long uid) =>
        GameStore.IAmPlaying()
        && !GameStore.IsPlaying(uid)
        && IsCoplayer(uid)
        && OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal)
        && !GameStore.IsEventGame()
        && !GameStore.IsPowerEventGame();

    /// <summary>The other people at the table.</summary>
    public static List<Coplayer> GetPlayersFromGameStore() =>
        GameStore.Read("players_info") is not JArray seats
            ? []
            :
            [
                .. seats
                    .Where(seat => GameStore.IsRealPlayer(seat) && GameStore.IsPlayerNotMe(seat))
                    .Select(seat => new Coplayer
                    {
                        Id = (long)seat["id"]!,
                        Login = (string?)seat["login"],
                        Avatar = (string?)seat["avatar"],
                        ActiveCustomItems = seat["active_custom_items"]?.ToString(),
                    }),
            ];
}
