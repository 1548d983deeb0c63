using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using SkiaSharp;

[assembly: AtLoad<Quorzel.CompetitionCommands>]

namespace Quorzel;

abstract class CompetitionCommands : IAtLoad
{
    /// <summary>The competition whose room is being opened, as it was last heard of.</summary>
    static readonly PerRun<Competition?> ahead = new(() => null);

    public static void AtLoad()
    {
        MuxReceiver.Handle("go_to_competition", frame => Enter(Json.Read<Competition>(frame[1])!));
        MuxReceiver.Handle("updateCompetition", frame => Update(Json.Read<Competition>(frame[1])!));
        MuxReceiver.Handle("competition_enqueued", ShowQueue);
        MuxReceiver.Handle("competitions_dequeued", EndQueue);
        MuxReceiver.Handle("org_rating_leaderboard", frame =>
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateOrganizersLeaderboards(Json.Read<GamesLeaderboards>(frame[1])))
        );
        OurWebSocket.OnSocketOpen.Add(CatchUp);
    }

    /// <summary>The player waits for others, for competitions and arenas alike.</summary>
    public static void ShowQueue(JArray frame)
    {
        if (CompetitionsMatchmakingPopUp.Instance is { } open)
            open.GoOn();
        else
            ShowSearch()?.SetExpectedQueueTime(float.Parse(frame[1]["queue_timeout"].ToText(), CultureInfo.InvariantCulture));
    }

    public static CompetitionsMatchmakingPopUp? ShowSearch() =>
        PopupsScheduler
            .Show<CompetitionsMatchmakingPopUp>(
                new BasePopup(CompetitionsMatchmakingPopUp.PopupName)
                {
                    TemplatePath = "Competitions/CompetitionsMatchmakingPopup",
                    BackgroundColor = SKColors.Black.WithAlpha(204),
                    CloseBackground = false,
                    CloseButton = false,
                    DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
                }
            )
            .OrNull();

    /// <summary>Whoever was matched is led on by another command.</summary>
    public static void EndQueue(JArray frame)
    {
        if (!(bool)frame[1]["matchmaking_success"]!)
            PopupsScheduler.Dismiss(CompetitionsMatchmakingPopUp.PopupName);
    }

    /// <summary>Lets the search end before the player's eyes. False when none is on display.</summary>
    public static bool CloseQueue(Action then)
    {
        if (!CompetitionPopupsHelper.CompetitionsMatchmakingPopUpExists())
            return false;
        CompetitionsMatchmakingPopUp.Instance!.StartClosing(() =>
        {
            PopupsScheduler.Dismiss(CompetitionsMatchmakingPopUp.PopupName);
            then();
        });
        return true;
    }

    static void Enter(Competition competition)
    {
        QuorzelHandlers.VarduneLog(new CompetitionEvent("go_to_competition", competition));
        ahead.Value = competition;
        if (CloseQueue(() => OurSceneManager.GoToScene("InCompetition", Arrive)))
            CompetitionActions.GoToCompetition(competition);
        else
            ahead.Value = null;
    }

    /// <summary>The room before may have emptied the store when it went.</summary>
    static void Arrive()
    {
        if (ahead.Value is { } competition)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(competition));
        ahead.Value = null;
    }

    static void Update(Competition competition)
    {
        if (ahead.Value?.id == competition.id)
            ahead.Value = competition;
        var known = UniduxWrapper.State.GetState<CompetitionState>();
        if (known.CurrentCompetition?.id == competition.id)
            UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(competition));
        var listed = known.Competitions?.FirstOrDefault(other => other.id == competition.id);
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateListed(competition));
        // The server may offer another one in its place.
        if (listed is { round: 0 } && competition.round != 0)
            CompetitionActions.GetCompetitions(onFailure: null, onSuccess: null);
    }

    /// <summary>What has happened in the room while the connection was down.</summary>
    static void CatchUp()
    {
        if (
            OurSceneManager.GetActiveScene() is "InCompetition" or "InCompetitionNew"
            && UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { } open
        )
            CompetitionActions.GetCompetition(open.id);
    }
}
