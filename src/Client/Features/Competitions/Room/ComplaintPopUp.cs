using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ComplaintPopUp>("Prefabs/Popups/Games/All/SubmitAComplaintPopUp")]

namespace Quorzel;

/// <summary>Complains about a moment of a recorded game: about who cheated there, or about the organizer.</summary>
sealed class ComplaintPopUp : Component, ITemplate
{
    const int Shortest = 31;
    const string Id = "submit_a_complaint",
        Logged = "CompetitionComplaint";

    static readonly string[] types = ["cheating", "unjustified_kick"];

    public required Segments kind { get; init; }
    public required DropDownField opts { get; init; }
    public required ReasonField reason { get; init; }
    public required LocalizedText recordTime { get; init; }

    List<MinUser> playerList = [];
    long compID,
        gameID;
    int step;

    static Competition? Current => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    string Type => types[kind.Component.currentIndex];

    public static SceneObject Build()
    {
        var popup = new ComplaintPopUp
        {
            kind = new("Type") { Terms = [.. types.Select(type => "in_competition.popups.submit_a_complaint." + type)] },
            opts = new("Player"),
            reason = new(Shortest, "in_competition.popups.submit_a_complaint.submit"),
            recordTime = new() { Term = "in_competition.popups.submit_a_complaint.at" },
        };
        return new PopupPanel("Complaint", "flag")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("in_competition.popups.submit_a_complaint"),
                new SceneObject("Time") { Components = { Theme.Body2.Label(Theme.Mist), popup.recordTime } },
                popup.kind,
                popup.opts,
                popup.reason.Field,
                popup.reason.Submit,
            },
        };
    }

    /// <param name="gameId">The recorded game, and the step at which it stands.</param>
    public static void Show(long competition, long gameId, int step) =>
        PopupsScheduler
            .Show<ComplaintPopUp>(
                new BasePopup(Id)
                {
                    TemplatePath = "Prefabs/Popups/Games/All/SubmitAComplaintPopUp",
                    OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                }
            )
            ?.Load(competition, gameId, step);

    void Load(long competition, long gameId, int at)
    {
        (compID, gameID, step) = (competition, gameId, at);
        recordTime.SetParameter("TIME", TimeAgo.TimeFormat(at));
        RenderDropdown();
        kind.Component.OnValueChange(_ => RenderDropdown());
        reason.Field.Component.ValueChanged.AddListener(_ => Allow());
        reason.Submitted.AddListener(text =>
            CompetitionActions.Complain(
                compID,
                Type,
                playerList[opts.Component.Value].id,
                RecordingTimeHelper.ConvertToTimeStamp(step),
                gameID,
                text
            )
        );
    }

    void RenderDropdown()
    {
        playerList = Type == types[0] ? Suspects() : Organizer();
        opts.Component.Options = playerList.ConvertAll(player => RunTimeTextFixer.Fix(player.login ?? ""));
        Allow();
    }

    void Allow() => reason.Submit.Interactable = playerList.Count > 0 && reason.IsEnough(reason.Field.Component.Text);

    /// <summary>Those who sat at the recorded table, and were not complained about yet.</summary>
    static List<MinUser> Suspects()
    {
        var seated = GameStore.Read("only_players")?.Select(id => (long?)id).ToHashSet() ?? [];
        return
        [
            .. (Current?.players ?? [])
                .Select(player => player.user)
                .OfType<MinUser>()
                .Where(user => !SignedIn.Is(user) && seated.Contains(user.id) && !HasComplained(types[0], user.id)),
        ];
    }

    static List<MinUser> Organizer() => Current?.user is { id: > 0 } organizer && !HasComplained(types[1], organizer.id) ? [organizer] : [];

    static bool HasComplained(string type, long about) =>
        Current?.competition_logs?.Exists(entry =>
            entry.content == Logged && entry.info?.type == type && entry.user?.id == SignedIn.User?.id && entry.target?.id == about
        ) == true;
}
