using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class CompetitionActions
{
    /// <param name="data">As the form has put it together.</param>
    public static void CreateCompetition(JObject data)
    {
        PopupsScheduler.Dismiss("create_comp_popup_new");
        PopupsScheduler.Dismiss("create_comp_popup");
        Analytics.Log("CreateCompetition");
        Send("post", "competitions", data, (status, answer) =>
        {
            if (status == 406)
                TellWritten("comp_creation_error", RunTimeTextFixer.Fix(answer["title"].ToText()), answer["msg"]);
            else if (status == 201 && (long?)answer["id"] is { } id)
                GoToRoom(id, () => Tell("create_comp_success", "competitions_msgs.competition_created", "success"));
            else
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });
    }

    /// <summary>Several at once, for a club.</summary>
    public static void CreateBulkCompetitions(JObject data)
    {
        PopupsScheduler.Dismiss("create_comp_popup_new");
        PopupsScheduler.Dismiss("create_new_activity");
        Analytics.Log("CreateBulkCompetitions");
        QuorzelAPI.Ask("post", "competitions/bulk_create", data, _ =>
        {
            ClubsActions.FetchCompetitions();
            Tell("create_comp_success", "competitions_msgs.competitions_created", "success");
        });
    }

    /// <summary>Opens the room of the competition with that code.</summary>
    public static void FindCompetitionByJoinCode(string code) =>
        QuorzelAPI.Ask("get", "competitions/find_competition_by_join_code", new() { ["join_code"] = code.ToLowerInvariant() }, answer =>
        {
            if ((long?)answer["competition"]?["id"] is not { } id)
            {
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
                return;
            }
            Slice.joinCompetitionCode = (string?)answer["competition"]!["join_code"];
            GoToRoom(id);
        });

    /// <summary>Has the server open a competition of that kind, or find one.</summary>
    /// <param name="callback">Takes its id.</param>
    public static void RequestSuggestCompetition(long optionId, Action<long>? callback) =>
        QuorzelAPI.Ask("post", "competitions/suggested_competition", new() { ["system_competition_option_id"] = optionId }, answer =>
        {
            if ((long?)answer["competition_id"] is { } id)
                callback?.Invoke(id);
            else
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });

    public static void InviteToCompetition(List<long> friendIds)
    {
        if ((Slice.CurrentCompetition?.id ?? GameStore.CompID) is not { } id)
            return;
        Send(
            "post",
            "notifications/invite_to_competition",
            new JObject { ["id"] = id, ["friend_ids"] = new JArray(friendIds) },
            Expect(200, () =>
            {
                PopupsScheduler.Dismiss("sharing");
                Tell("invite_friends_to_comp_success", "general.invite_friends.success");
            })
        );
    }
}
