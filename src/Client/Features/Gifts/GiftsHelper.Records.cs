using System.Globalization;
using Quorzel.Models;

namespace Quorzel;

// What the device keeps for each player.
public static partial class GiftsHelper
{
    const int RecentPlayers = 4;

    static string RecentKey => StorageHelper.SocialGiftingRecentGiftedPlayers + Me;

    static string RoadKey => "sg_gifts_road_progress_" + Me;

    static string Me => (SignedIn.User?.id ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <summary>The points on the gifts road that the player saw last.</summary>
    public static int RetrieveGiftsRoadLocalProgress() => StorageHelper.ES3_Load(RoadKey, 0);

    public static void UpdateGiftsRoadLocalProgress(int progress) => StorageHelper.ES3_Save(RoadKey, progress);

    public static bool HasRecentGiftedPlayers() => FetchRecentGiftedPlayers() != "";

    /// <summary>Whom the player has given something, the newest first, as JSON.</summary>
    public static string FetchRecentGiftedPlayers() => StorageHelper.ReadStorage(RecentKey);

    /// <summary>Those whom he has given something before keep their place.</summary>
    public static void UpdateRecentGiftedPlayers(Coplayer[] players)
    {
        var recent = RecentGiftedPlayers();
        foreach (var player in players.Where(player => !recent.Exists(known => known.Id == player.Id)))
        {
            if (recent.Count >= RecentPlayers)
                recent.RemoveAt(recent.Count - 1);
            recent.Insert(0, player);
        }
        StorageHelper.WriteStorage(RecentKey, Json.Write(recent));
    }

    public static bool CanShowRecentGiftedPlayers(string context) =>
        context is MyProfileContext or MyProfileNewGiftsBtnContext && ShowRecentGiftedPlayers() && HasRecentGiftedPlayers();

    /// <summary>As they are known by now, without those whom a block keeps from the player.</summary>
    internal static List<Coplayer> RecentGiftedPlayers() =>
        Json.TryParse(FetchRecentGiftedPlayers(), out var known) && known is Newtonsoft.Json.Linq.JArray
            ?
            [
                .. (Json.Read<List<Coplayer>>(known) ?? [])
                    .Select(player => CoplayersHelper.GetCoplayer(player.Id) ?? player)
                    .Where(player => player.relation is not (CoplayersHelper.BLOCKED or CoplayersHelper.GOT_BLOCKED)),
            ]
            : [];
}
