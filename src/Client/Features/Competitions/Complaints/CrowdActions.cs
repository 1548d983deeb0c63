using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Marks a move of a competition's game, and complains about it when that is over.</summary>
static class CrowdActions
{
    const string Question = "crowd_request_complain_warning";

    /// <summary>Marks the move that is being played. The player may still think better of it.</summary>
    /// <param name="onSuccess">He stays with it.</param>
    public static void RequestComplain(Action? onSuccess)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "report_cheating" });
        PopupsScheduler.Show(
            new BasePopup(Question)
            {
                Header = I18n.T("in_competition.popups.crowd.requested_complain_title"),
                Message = I18n.T("in_competition.popups.crowd.requested_complain_message"),
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("in_competition.popups.crowd.close_complain_submit"),
                        Style = new() { buttonStyle = ButtonStyle.Outline },
                        Callback = () =>
                        {
                            CancelComplain();
                            PopupsScheduler.Dismiss(Question);
                        },
                    },
                    new()
                    {
                        Title = I18n.T("in_competition.popups.crowd.requested_complain_continue"),
                        Style = new() { buttonStyle = ButtonStyle.Green },
                        Callback = () =>
                        {
                            PopupsScheduler.Dismiss(Question);
                            onSuccess?.Invoke();
                        },
                    },
                ],
            }
        );
    }

    public static void CancelComplain() => GameStore.UpdateGameState(new JObject { ["action"] = "remove_cheating_pin" });

    /// <param name="pin">Where the recording is to be looked at; none for a game without a marked move.</param>
    /// <param name="category">"cheating" or "bad_partner".</param>
    public static void SubmitComplain(
        long id,
        string description,
        int? pin,
        string category,
        IEnumerable<long> players,
        Action callBack,
        Action? onFailure = null
    ) =>
        Send(
            "submit",
            new()
            {
                ["id"] = id,
                ["description"] = description,
                ["pins"] = pin is null ? new JArray() : new JArray(pin),
                ["category"] = category,
                ["players"] = new JArray(players),
            },
            callBack,
            onFailure
        );

    public static void CloseComplain(long id) => Send("withdraw", new() { ["id"] = id });

    static void Send(string action, JObject complaint, Action? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            "new_competition_complaint/" + action,
            new() { ["new_competition_complaint"] = complaint },
            _ =>
            {
                onSuccess?.Invoke();
                // The room may know of his next one already.
                if (
                    UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.user_competition_complaint?.id
                    == (long?)complaint["id"]
                )
                    UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.ClearComplain());
            },
            onFailure
        );
}
