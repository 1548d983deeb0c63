/*
 * Draws a card with a single goal: the points the player has, the points needed and what a point
 * is worth. Build makes the labels, the bar and the button and hands them to the component, which
 * fills them in OnStateChanged from the signed-in user and the app constants. The component keeps
 * no numbers of its own, so they are worked out anew at every change. Once the goal is reached the
 * button can open the popup for the wish.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel.VIPTiering;

/// <summary>The older form of the road: one goal, for which the player may wish for a table.</summary>
sealed class VIPProgressBar : SettingReducerRenderer
{
    public required Image vipBarImage { get; init; }
    public required QuorzelGenericButton redeemButton { get; init; }
    public required LocalizedText pointsToCollect { get; init; }
    public required LocalizedText vipPoints { get; init; }
    public required LocalizedText bottomPart { get; init; }

    /// <summary>
    /// Needs the tag as well as a road that is switched off, so this card and that of the road are
    /// not offered together.
    /// </summary>
    public static bool IsOffered =>
        SignedIn.User?.tags?.Contains("vip_progress_bar_user") == true && SignedIn.Settings is { vip_road_enabled: false };

    /// <summary>
    /// The store asks for one setting more; while the constants are missing the card is not offered
    /// there.
    /// </summary>
    public static bool IsOfferedInStore =>
        IsOffered && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.show_vip_bar_in_store == true;

    public static SceneObject Build()
    {
        var (goal, points, worth, bar) = (
            new LocalizedText { Term = "vip_bar.goal" },
            new LocalizedText { Term = "vip_bar.points" },
            new LocalizedText { Term = "vip_bar.worth" },
            new Interface.ProgressBar("Points")
        );
        var redeem = new GenericButton("Redeem")
        {
            Surface = Theme.Buttons.Play,
            Height = Theme.ButtonHeight.Medium,
            Term = "vip_request.request",
        };
        return new Column("VipBar", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new VIPProgressBar
                {
                    vipBarImage = bar.Component.fill!.Get<Image>()!,
                    redeemButton = redeem.Component,
                    pointsToCollect = goal,
                    vipPoints = points,
                    bottomPart = worth,
                },
            },
            Children =
            {
                new Words("Line", Theme.Title2, Theme.BrassLight, atStart: true, wraps: true) { Component = goal },
                new Words("Line", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Component = points },
                bar,
                new Words("Line", Theme.Caption1, Theme.Mist, atStart: true, wraps: true) { Component = worth },
                redeem,
            },
        };
    }

    protected override void WhenCreated() => redeemButton.OnClick(VIPRequestRewardPopup.Open);

    public override void OnStateChanged(State state)
    {
        // Without a user or a threshold above zero the card keeps what it showed. The check also
        // guards the division below.
        if (SignedIn.User is not { } user || state.GetState<SettingsState>().consts?.app_consts is not { vip_points_threshold: > 0 } consts)
            return;
        var (have, needed) = (user.vip_points, consts.vip_points_threshold);
        pointsToCollect.SetParameter("POINTS", needed.Grouped());
        vipPoints.SetParameter("MAX", needed.Grouped());
        vipPoints.SetParameter("POINTS", have.Grouped());
        var worth = consts.vip_point_value / 100;
        // Count takes whole numbers only: a worth of 2 gives 2, while 1.5 gives null and is told
        // by the POINTS text alone.
        bottomPart.Count = float.IsInteger(worth) ? (long)worth : null;
        bottomPart.SetParameter("POINTS", worth.ToString(CultureInfo.InvariantCulture));
        // 25 points of 100 fill the bar to 0.25, and 150 points stay at 1.
        vipBarImage.FillTo(Math.Clamp((float)have / needed, 0, 1), 0.25);
        redeemButton.interactable = have >= needed;
    }
}
