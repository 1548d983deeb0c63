using Quorzel.Interface;
using Quorzel.Shared.UI.ApplicationRoads;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Popups.ReferralProgression.Scripts.ReferralProgressionPopupRenderer>(
    Quorzel.Shared.UI.Popups.ReferralProgression.Scripts.ReferralProgressionPopupRenderer.Path
)]

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

sealed partial class ReferralProgressionPopupRenderer : ITemplate
{
    public const string ID = "referral_progression_popup",
        Path = "ReferralProgressionPopup";

    public required LocalizedText invitedFriendsCount { get; init; }
    public required LocalizedText reachedRequiredLevelCount { get; init; }
    public required LocalizedText progressionCompletedReachedRequiredLevelCount { get; init; }
    public required SceneObject statsContainer { get; init; }
    public required SceneObject completedProgressContainer { get; init; }
    public required SceneObject loadingIndicator { get; init; }
    public required QuorzelGenericButton infoButton { get; init; }
    public required ReferralProgressionMilestone milestoneView { get; init; }
    public required SceneObject milestonesHolder { get; init; }
    public required QuorzelGenericSwiper swiper { get; init; }
    public required PrizesTooltip prizeTooltip { get; init; }

    public static SceneObject Build()
    {
        var (invited, reached, all) = (
            new LocalizedText { Term = "invite_and_win_popup.invited_friends_count" },
            new LocalizedText { Term = "invite_and_win_popup.reached_required_level_count" },
            new LocalizedText { Term = "referral_progression.completed_progression.invited_friends_count" }
        );
        var stats = Standing(
            "Stats",
            Theme.Row,
            new Icon("friends", Theme.Brass, Theme.IconSize.Large),
            new Words("Line", Theme.Title1, Theme.BrassLight, atStart: true, wraps: true) { Component = invited },
            new Words("Line", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Component = reached }
        );
        var complete = Standing(
            "Complete",
            Theme.ChosenRow,
            new Icon("check", Theme.Mint, Theme.IconSize.Large),
            new Words("Line", Theme.Title2, Theme.Ivory, atStart: true, wraps: true) { Component = all }
        );
        var (info, swiper, view, tooltip) = (
            new IconButton("Info", "info"),
            new Swiper("Milestones", ReferralProgressionMilestone.Width, ReferralProgressionMilestone.Height),
            ReferralProgressionMilestone.Build(),
            PrizesTooltip.Build()
        );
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
        var road = new Column("Road", alignment: Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { swiper },
        };
        var sheet = new PopupSheet("Sheet")
        {
            Frame =
            {
                Title = "referral_progression.title",
                Header = { info },
                Back = { static () => PopupsScheduler.Dismiss(ID) },
                Content =
                {
                    stats,
                    complete,
                    road,
                    new GenericButton("Invite")
                    {
                        Surface = Theme.Buttons.Play,
                        Icon = "share",
                        Term = "social_view.invite_friends",
                        Clicked = { ReferralProgressionPopupsHelper.ShowInvitations },
                    },
                },
            },
        };
        var popup = new SceneObject("ReferralProgression")
        {
            Components =
            {
                new ReferralProgressionPopupRenderer
                {
                    invitedFriendsCount = invited,
                    reachedRequiredLevelCount = reached,
                    progressionCompletedReachedRequiredLevelCount = all,
                    statsContainer = stats,
                    completedProgressContainer = complete,
                    loadingIndicator = loading,
                    infoButton = info.Component,
                    milestoneView = view.Get<ReferralProgressionMilestone>()!,
                    milestonesHolder = swiper.Component.scrollRect!.Content!.Object,
                    swiper = swiper.Component,
                    prizeTooltip = (PrizesTooltip)tooltip.Get<RewardBundleTooltip>()!,
                },
            },
            // It slides in as a whole.
            Children = { sheet },
        };
        foreach (var part in new[] { view, loading, tooltip })
            sheet.Children.Add(part);
        popup.Transform.Fill();
        return popup;
    }

    static SceneObject Standing(string name, Surface surface, Icon icon, params ReadOnlySpan<SceneObject> lines)
    {
        var texts = new Column("Lines", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            },
        };
        foreach (var line in lines)
            texts.Children.Add(line);
        return new Row(name, Theme.Space.Inside)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.InsideWide, Theme.Space.Inside),
            Components = { surface.Image(Theme.Radius.Panel) },
            Children = { icon, texts },
        };
    }
}
