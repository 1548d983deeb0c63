using System.Globalization;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Missions;

/// <summary>A mission: what is to do, how far one is, and what it brings.</summary>
sealed class MissionListItemRenderer : Component
{
    const string WatchAds = "ad_watched";
    const float ButtonWidth = 220,
        BarWidth = 250;

    /// <summary>Stands out as long as its reward waits.</summary>
    static readonly Surface finished = new(new(0xFF1B5A48), new(0xFF123A34), Theme.Ivory) { Rim = Theme.Mint, RimWidth = 3 };

    ProgressiveAdsMission? progressiveAdsMission;

    static float Height => UprightCanvas.Between(164, 208);

    public required LocalizedText title { get; init; }
    public required ProgressBar progressBar { get; init; }
    public required SceneObject Progress { get; init; }
    public required GenericButton actionButton { get; init; }
    public required SceneObject checkImage { get; init; }
    public required RewardStrip Rewards { get; init; }
    public required RewardBundleTooltip Tooltip { get; init; }

    public static SceneObject Build(RewardBundleTooltip tooltip)
    {
        var (title, bar, rewards, numbers) = (
            new LocalizedText(),
            new ProgressBar("Bar"),
            RewardStrip.Build(),
            Theme.Body2_Bold.Label(Theme.Ivory)
        );
        numbers.Wraps = false;
        var count = new Words("Numbers", numbers);
        bar.Component.text = count;
        var progress = new Row("Progress", 12, Alignment.MiddleRight)
        {
            Components = { new LayoutElement { PreferredWidth = BarWidth } },
            Children = { bar, count },
        };
        var action = new GenericButton("Action") { Width = ButtonWidth, Height = Theme.Space.TouchTarget };
        var check = new SceneObject("Done")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                new LayoutElement { Width = ButtonWidth },
            },
            Children = { new Icon("check", Theme.Mint, Theme.IconSize.Large) },
        };
        return new Row("Mission", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.Inside, 20),
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new TransparencyGroup(),
                new LayoutElement { MinHeight = Height },
                new MissionListItemRenderer
                {
                    title = title,
                    progressBar = bar,
                    Progress = progress,
                    actionButton = action,
                    checkImage = check,
                    Rewards = rewards.Get<RewardStrip>()!,
                    Tooltip = tooltip,
                },
            },
            Children =
            {
                new Column("Texts", 8)
                {
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                    Children =
                    {
                        new Words("Title", Theme.Title3, Theme.Ivory, atStart: true, wraps: true) { Component = title },
                        new Row("Line")
                        {
                            Children =
                            {
                                rewards,
                                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                                progress,
                            },
                        },
                    },
                },
                action,
                check,
            },
        };
    }

    public void RenderMission(UserMission mission)
    {
        var what = mission.mission ?? new();
        title.SetParameter("amount", what.threshold.ToString(CultureInfo.InvariantCulture));
        title.SetParameter("gm", string.IsNullOrEmpty(what.game_module) ? "" : I18n.TFixer("games." + what.game_module));
        title.Count = what.threshold;
        title.Term = what.term ?? "";
        Progress.SetActive(what.ShouldShowProgress);
        if (what.ShouldShowProgress)
            progressBar.Component.SetFill(mission.progress, what.threshold, animate: false);
        if (what.name == WatchAds)
        {
            progressiveAdsMission = Object.GetOrAdd<ProgressiveAdsMission>();
            progressiveAdsMission.missionId = what.id;
        }
        (mission.finished ? finished : Theme.Row).Cover(Object.Get<RoundedImage>()!);
        var isOver = mission is { finished: true, claimed: true };
        var whole = Object.Get<TransparencyGroup>()!;
        (whole.Alpha, whole.Interactable) = (isOver ? 0.5f : 1, !isOver);
        checkImage.SetActive(isOver);
        actionButton.Object.SetActive(!isOver);
        Rewards.Show(what.reward_bundle ?? new(), Tooltip);
        if (isOver)
            return;
        actionButton.Surface = mission.finished ? Theme.Buttons.Green : Theme.Buttons.SolidGrey;
        actionButton.Component.SetText(I18n.T(mission.finished ? "missions.claim" : "missions.go"));
        actionButton.Component.OnClick(() =>
        {
            if (mission.finished)
                HandleClaimMission(mission);
            else
                HandleMissionButtonClick(what);
        });
    }

    void HandleMissionButtonClick(Mission mission)
    {
        if (mission.name == WatchAds && SignedIn.Settings is { advertisements_enabled: true })
        {
            progressiveAdsMission!.OnButtonClick();
            return;
        }
        PopupsScheduler.Dismiss(MissionsHelper.Popup);
        if (!string.IsNullOrEmpty(mission.deep_link))
            DeepLinking.GoTo(mission.deep_link);
    }

    void HandleClaimMission(UserMission mission)
    {
        var busy = actionButton.Object.GetOrAdd<BusyDots>();
        busy.IsBusy = true;
        MissionsApi.ClaimUserMission(
            mission,
            changed =>
            {
                Rest();
                UniduxWrapper.Dispatch(MissionsReducer.ActionType.UpdateUserMissions, changed);
            },
            onFailure: Rest
        );

        void Rest()
        {
            if (busy != null)
                busy.IsBusy = false;
        }
    }
}
