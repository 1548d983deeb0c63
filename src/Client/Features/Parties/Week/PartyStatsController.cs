using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Parties.Scripts.Views;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Controllers.PartyStatsController>("PartyStats")]

namespace Quorzel.Parties.Scripts.Controllers;

/// <summary>How the open party has played this week, and the player against each of the others.</summary>
sealed class PartyStatsController : Component, ITemplate
{
    public required CountDownTimer timer { get; init; }
    public required SceneObject timeLeft { get; init; }
    public required ScrollingColumn content { get; init; }
    public required LoadingStar skeleton { get; init; }

    public static SceneObject Build()
    {
        var time = Theme.Body1.Label(Theme.Mist);
        var timer = new CountDownTimer { endsAtText = time, timerSettings = { showNumOfDays = true } };
        var left = new Row("TimeLeft", Theme.Space.Step, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children =
            {
                new Icon("timer", Theme.Brass, Theme.IconSize.Small),
                new Words("Time", time) { Components = { timer } },
            },
        };
        var content = new ScrollingColumn("Content", Theme.Space.BetweenTargets);
        var controller = new PartyStatsController
        {
            timer = timer,
            timeLeft = left,
            content = content,
            skeleton = new(),
        };
        return new PopupSheet("PartyStats")
        {
            Components = { controller },
            Frame =
            {
                Title = "parties.stats",
                Back = { () => PopupsScheduler.Dismiss(PartyPopupsController.Week) },
                Header = { new IconButton("Info", "info") { Clicked = { PartyPopupsController.ShowPartyBlog } } },
                Content = { left, controller.skeleton, content },
            },
        };
    }

    protected override void WhenStarted()
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            PartyActions.FetchPartyStats(party.id, stats =>
            {
                if (this != null)
                    DispatchStatsData(party.id, stats);
            });
    }

    internal void DispatchStatsData(long asked, PartyStatsResponse partyStats)
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is not { } party || party.id != asked)
            return;
        UniduxWrapper.Dispatch(PartyReducer.ActionType.SetPartyStats, partyStats);
        skeleton.Object.SetActive(false);
        content.Blocks.Add(PartyStatsRenderer.Build(party, partyStats));
        content.Blocks.Add(UserStatsRenderer.Build(party, partyStats));
        timeLeft.SetActive(true);
        timer.StartTimer(partyStats.week_ends_in, (float)Time.SinceStart, null);
    }
}
