using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

// What players and organizers do in the room.
public sealed partial class CompetitionActions
{
    public static void StartGame(long competitionId, bool? autoShuffle) =>
        Send("post", $"competitions/{competitionId}/start", Expect(204, () =>
            {
                if (autoShuffle == true)
                    Tell("comp_shuffled", "competitions_msgs.competition_shuffled");
            }));

    /// <summary>Takes back a request, or leaves.</summary>
    /// <param name="competitionUserId">The player's record in the competition.</param>
    public static void CancelRequest(long competitionId, long competitionUserId) =>
        Send("delete", $"competitions/{competitionId}/competition_users/{competitionUserId}", Expect(204));

    public static void ChangeSeats(long competitionId, long seat1Id, long seat2Id) =>
        Send(
            "post",
            $"competitions/{competitionId}/change_seats",
            new Dictionary<string, string> { ["seat1_id"] = $"{seat1Id}", ["seat2_id"] = $"{seat2Id}" },
            (status, answer) =>
            {
                if (status == 406)
                    TellWritten("change_seats_popup", RunTimeTextFixer.Fix(answer["title"].ToText()), answer["msg"]);
                else if (status != 204)
                    Analytics.Log($"FAILURE: {status}");
            }
        );

    /// <param name="trigger">"accept" or "reject" a request, "remove" or "kick" a player.</param>
    public static void HandlePlayer(string trigger, long competitionId, long competitionUserId) =>
        Send(
            "post",
            $"competitions/{competitionId}/competition_users/{competitionUserId}/handle.json",
            new Dictionary<string, string> { ["trigger"] = trigger },
            (status, answer) =>
            {
                if (status == 201)
                    return;
                if (status == 406)
                    TellWritten("comp_kick_limit", I18n.T("Error"), answer["msg"]);
                else if (SignedIn.User is { comps_ban_till.Length: > 0 } user && TimeAgo.ToUtcDateTime(user.comps_ban_till) > Time.UtcNow)
                    CompetitionPopupsHelper.ShowBannedPopup(user);
                else if (trigger == "accept")
                    Tell("comp_full_popup", "competitions_msgs.competition_full");
                else
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
            }
        );

    /// <param name="position">In the recording of the game, in seconds.</param>
    public static void Complain(long competitionId, string type, long targetId, long position, long gameId, string description)
    {
        PopupsScheduler.Dismiss("submit_a_complaint");
        var complaint = new JObject
        {
            ["type"] = type,
            ["target_id"] = targetId,
            ["position"] = position,
            ["game_id"] = gameId,
            ["description"] = description,
        };
        Send(
            "post",
            $"competitions/{competitionId}/competition_users/complain",
            new JObject { ["complaint"] = complaint },
            Expect(201, () => Tell("successful_complaint_popup", "competitions_msgs.complaint_success"))
        );
    }

    public static void NoComplaints(long competitionId) =>
        Send("post", $"competitions/{competitionId}/competition_users/no_complaints", Expect(201));

    public static void Objection(long competitionId, string description) =>
        Send(
            "post",
            $"competitions/{competitionId}/competition_users/object",
            new JObject { ["objection"] = new JObject { ["description"] = description } },
            (status, answer) =>
            {
                PopupsScheduler.Dismiss("comp_object_popup");
                Expect(201)(status, answer);
            }
        );

    public static void NoObjections(long competitionId) =>
        Send("post", $"competitions/{competitionId}/competition_users/no_objections", Expect(201));

    /// <summary>Has the organizer decide about a player. The room shows what has come of it.</summary>
    public static void CreateOrganizerAction(long competitionId, long userId, string action, string? source, int duration, string? reason)
    {
        var decision = new JObject
        {
            ["user_id"] = userId,
            ["action"] = action,
            ["source"] = source,
            ["duration"] = duration,
            ["reason"] = reason,
        };
        Send("post", $"competitions/{competitionId}/competition_organizer_actions", new JObject { ["moderator_action"] = decision });
    }

    public static void ResolveOrgActions(long competitionId, string reason)
    {
        PopupsScheduler.Dismiss("comp_confirmation_popup");
        Send(
            "put",
            $"competitions/{competitionId}/competition_organizer_actions/resolve",
            new Dictionary<string, string> { ["reason"] = reason }
        );
    }

    public static void DeleteOrgAction(long competitionId, long actionId) =>
        Send("delete", $"competitions/{competitionId}/competition_organizer_actions/{actionId}");
}
