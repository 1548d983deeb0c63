using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Missions.MissionsPopupController>("Missions/MissionsPopup")]

namespace Quorzel.Missions;

/// <summary>The missions of the day, below the road along which they lead.</summary>
sealed class MissionsPopupController : Component, ITemplate
{
    readonly List<MissionListItemRenderer> rows = [];
    List<long> shown = [];
    DateTime ends;

    public required ChildList scrollContent { get; init; }
    public required MissionsProgressionRenderer road { get; init; }
    public required RewardBundleTooltip tooltip { get; init; }
    public required SceneObject loadingCircle { get; init; }

    /// <summary>With the time until there are new missions.</summary>
    public required SceneObject Heading { get; init; }
    public required CountDownTimer timer { get; init; }

    public static SceneObject Build()
    {
        var tooltip = RewardBundleTooltip.Build();
        var (bubble, left) = (tooltip.Get<RewardBundleTooltip>()!, Theme.Body2_Bold.Label(Theme.Ivory));
        left.Wraps = false;
        var (road, rows, countDown) = (
            MissionsProgressionRenderer.Build(bubble),
            new ScrollingColumn("Missions", Theme.Space.BetweenTargets),
            new CountDownTimer { endsAtText = left }
        );
        var heading = new Row("Heading", 12)
        {
            Object = { ActiveSelf = false },
            Children =
            {
                new Words("Title", Theme.Title3, Theme.BrassLight, wraps: true) { Term = "missions.title" },
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                new Icon("timer", Theme.Brass, Theme.IconSize.Small),
                new Words("Time", left) { Components = { countDown } },
            },
        };
        var loading = new SceneObject("Loading")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new LoadingStar() },
        };
        loading.Transform.Fill();
        return new PopupSheet("Missions")
        {
            Components =
            {
                new MissionsPopupController
                {
                    scrollContent = rows.Blocks,
                    road = road.Get<MissionsProgressionRenderer>()!,
                    tooltip = bubble,
                    loadingCircle = loading,
                    Heading = heading,
                    timer = countDown,
                },
            },
            Frame =
            {
                Title = "missions.daily_missions",
                Back = { static () => PopupsScheduler.Dismiss(MissionsHelper.Popup) },
                Content = { road, heading, rows },
            },
            Children = { loading, tooltip },
        };
    }

    protected override void WhenStarted()
    {
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<MissionsState>().sync_state,
            static isStale =>
            {
                if (isStale)
                    MissionsApi.GetOrCreateMissions();
            }
        );
        var opened = Time.UtcNow;
        // An answer without missions leaves none on the screen.
        UniduxWrapper.Follow(
            this,
            state =>
                state.GetState<MissionsState>() is var slice && (MissionsHelper.IsStateLoaded() || slice.time_response_received > opened)
                    ? slice.userMissions
                    : null,
            missions =>
            {
                if (missions is not null)
                    RenderMissions(UniduxWrapper.State.GetState<MissionsState>());
            },
            onlyNew: true
        );
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<MissionsState>().missionsProgressionDetails,
            RenderProgression,
            onlyNew: true
        );
        MissionsApi.GetOrCreateMissions();
    }

    /// <summary>Rows of the same missions stay: one of them may be waiting for an advert.</summary>
    void RenderMissions(MissionsState state)
    {
        loadingCircle.SetActive(false);
        var missions = state.userMissions;
        if (!shown.SequenceEqual(missions.Select(mission => mission.id)))
        {
            shown = missions.ConvertAll(mission => mission.id);
            rows.ForEach(row => row.Object.Destroy());
            rows.Clear();
            foreach (var _ in missions)
            {
                var row = MissionListItemRenderer.Build(tooltip);
                scrollContent.Add(row);
                rows.Add(row.Get<MissionListItemRenderer>()!);
            }
        }
        for (var i = 0; i < missions.Count; i++)
            rows[i].RenderMission(missions[i]);
        Heading.SetActive(true);
        if (ends == state.Renewal)
            return;
        ends = state.Renewal;
        timer.StartTimer(
            (long)TimeAgo.ConvertToUnixTimestamp(ends),
            state.missions_remaining_seconds > 0 ? MissionsApi.GetOrCreateMissions : null
        );
    }

    void RenderProgression(MissionsProgressionDetails? details)
    {
        if (details is null)
            return;
        loadingCircle.SetActive(false);
        road.Object.SetActive(true);
        road.RenderProgression(details);
    }
}
