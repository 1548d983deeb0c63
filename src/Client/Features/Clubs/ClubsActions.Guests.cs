/*
 * Sends the requests by which guests and unseen staff enter and leave a club, and reads or changes
 * what the open club allows its guests. Answers about the club go into the clubs state through
 * Dispatch, while the player's own visit as a guest is kept in the settings state through
 * UniduxWrapper. Both are written in the callbacks, after the server has answered.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Those who visit a club without joining it: guests, and staff whom nobody sees.
public sealed partial class ClubsActions
{
    public static void GetGuestMode(Action? callback = null) => Ask("get", "/group_guests_data/", null, answer =>
        {
            Dispatch(ClubsReducer.ActionCreator.UpdateGuestMode(Json.Read<ClubGuestModeApi>(answer)!));
            callback?.Invoke();
        });

    /// <summary>Decides what guests may do.</summary>
    public static void EditGuestMode(bool chat, bool activity)
    {
        // With chat on and activity off the body is {"group_guests_data": {"guests_activities":
        // {"chat_enabled": true, "games_enabled": false}}}.
        var activities = new JObject { ["chat_enabled"] = chat, ["games_enabled"] = activity };
        Ask("put", "/group_guests_data/", new() { ["group_guests_data"] = new JObject { ["guests_activities"] = activities } }, answer =>
        {
            Dispatch(ClubsReducer.ActionCreator.UpdateGuestMode(Json.Read<ClubGuestModeApi>(answer)!));
            PopupsScheduler.DismissAll();
        });
    }

    public static void GetGuests() =>
        Ask("get", "/group_guests/", null, answer =>
            Dispatch(ClubsReducer.ActionCreator.UpdateGroupGuests(Json.Read<ClubGuestsListApi>(answer)!))
        );

    public static void JoinAsGuest(long gid, Action? callback = null) =>
        QuorzelAPI.Ask("post", PathOf(gid, "/group_guests/"), null, (_, answer) =>
        {
            var player = Json.Read<User>(answer)!;
            // The answer is the player himself, and his guest entry and club are copied from it.
            // LeaveGuest undoes this with 0 and null.
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGuestGroup(player.group_guest_id, player.group_for_guest));
            callback?.Invoke();
        });

    /// <param name="guestId">The player's own entry among the guests.</param>
    public static void LeaveGuest(long? guestId)
    {
        // The id is taken before the scene changes, so that the path names the club being left
        // whatever is open afterwards.
        if (Open is not { id: var club })
            return;
        // The screen is left at once, but the settings forget the visit only when the answer
        // comes.
        OurSceneManager.GetBack();
        QuorzelAPI.Ask("delete", PathOf(club, $"/group_guests/{Text(guestId)}"), null, (_, _) =>
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGuestGroup(0, null))
        );
    }

    /// <param name="guestId">See <see cref="ClubsHelper.GetGuestId"/>.</param>
    public static void RemoveGuest(long? guestId) =>
        Ask("delete", $"/group_guests/{Text(guestId)}", null, _ => PopupsScheduler.DismissAll());

    /// <summary>Staff enter unseen, and read the chat from then on.</summary>
    public static void JoinAsGhost(Group thisClub) =>
        QuorzelAPI.Ask("post", "group_ghost_agents", new() { ["group_id"] = thisClub.id }, (_, _) =>
        {
            // Clearing comes first: the other way round it could wipe the message just fetched.
            ChatActions.ClearChat(ChatHelper.CLUB_CHAT, thisClub.id);
            ChatActions.GetMUCLastMessage(ChatHelper.ResolveTargetChannel(ChatHelper.CLUB_CHAT, thisClub.id));
        });

    public static void LeaveAsGhost() => QuorzelAPI.Ask("delete", "group_ghost_agents/leave");
}
