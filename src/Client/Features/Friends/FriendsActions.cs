using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Looks for players, and asks them to tables and clubs. What they are to the player changes through <see cref="CoplayersHelper"/>.</summary>
public static class FriendsActions
{
    const int ShortestName = 3;

    static readonly PerRun<List<Coplayer>> found = new(() => []);
    static readonly PerRun<int> searches = new(() => 0);

    /// <summary>Whom the last search has found.</summary>
    public static List<Coplayer> playersList => found.Value;

    /// <param name="myCoplayers">Come before those whom the server finds.</param>
    /// <param name="callback">Is called unless the player has searched for something else meanwhile; without the server's answer it gets the former alone.</param>
    public static void GetQuorzelUsers(string username, List<Coplayer> myCoplayers, Action<List<Coplayer>> callback)
    {
        var search = ++searches.Value;
        if (username.Length < ShortestName)
        {
            callback([]);
            return;
        }
        QuorzelHandlers.HTTPRequestHandler("api/v3/users/search", "post", new JObject { ["login"] = username }, (_, response) =>
        {
            if (search != searches.Value)
                return;
            if (response is { StatusCode: 200 })
                found.Value = [.. Json.Parse(response.Text).Select(ReadFound).Where(player => player.Id != SignedIn.User?.id)];
            else
                Log.Info($"FAILURE: {response?.StatusCode}");
            callback([.. myCoplayers, .. response is { StatusCode: 200 } ? playersList : []]);
        });
    }

    /// <summary>The player's friends of another network who play here too.</summary>
    public static void GetFbAppFriends(string fbToken, Action<List<Coplayer>> callback) =>
        QuorzelHandlers.HTTPRequestHandler("users/fb_friends", "post", new JObject { ["fb_auth_token"] = fbToken }, (_, response) =>
        {
            if (response is not { StatusCode: 200 })
            {
                QuorzelAPI.HandleErrors(response);
                return;
            }
            found.Value =
            [
                .. Json.Parse(response.Text)["friends"]!.Select(friend => new Coplayer(
                    (long)friend["user_id"]!,
                    (string?)friend["login"],
                    (int)friend["relation_type"]!,
                    (long)friend["fb_id"]!,
                    (string?)friend["fb_name"],
                    (string?)friend["fb_pic"],
                    friend["subscription_tier"].ToText()
                )),
            ];
            callback(playersList);
        });

    /// <param name="ids">Of the other network.</param>
    public static void AddFbCoplayers(JArray ids) =>
        QuorzelHandlers.HTTPRequestHandler("api/v3/coplayers/add_fb_coplayers", "post", new JObject { ["fb_ids"] = ids }, (_, response) =>
        {
            if (response is not { IsSuccess: true })
                QuorzelAPI.HandleErrors(response);
        });

    /// <summary>Asks them to the open table.</summary>
    public static void InviteToGame(JArray ids)
    {
        if (GameStore.GameID is not { } game)
            return;
        Invite(
            "notifications/invite_to_game",
            "game_invite",
            new()
            {
                ["ids"] = ids,
                ["game_id"] = game.ToString(CultureInfo.InvariantCulture),
                ["password"] = GameStore.Read("password").ToText(),
                ["gm"] = GameStore.GetGameModuleName(),
            }
        );
    }

    public static void InviteToClub(JArray ids, long clubID) =>
        Invite(
            "notifications/invite_to_group",
            "club_invite",
            new() { ["id"] = clubID.ToString(CultureInfo.InvariantCulture), ["friends_ids"] = ids }
        );

    static void Invite(string path, string popup, JObject invitation) =>
        QuorzelHandlers.HTTPRequestHandler(path, "post", invitation, (_, response) =>
        {
            if (response is { StatusCode: 200 })
                PopupsScheduler.Show(new BasePopup(popup) { Message = I18n.T("success_game_invitation") });
            else
                QuorzelAPI.HandleErrors(response);
        });

    static Coplayer ReadFound(JToken row) =>
        new((long)row[0]!, (string?)row[1], (string?)row[2], (int)row[4]!, row[5].ToText(), (int)row[6]!, row[7].ToText());
}
