using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>The gifts road above the player's own gifts.</summary>
sealed class GiftsRoad : Component
{
    GiftsRoadDetails? road;

    public required TimeChip TimeLeft { get; init; }
    public required Label pointsAmountText { get; init; }
    public required GiftsRoadProgressRenderer giftsRoadProgressRenderer { get; init; }

    public static SceneObject Build()
    {
        var (time, points, bar) = (
            new TimeChip("TimeLeft") { Component = { inWholeDays = true } },
            Theme.Title2.Label(Theme.BrassLight),
            GiftsRoadProgressRenderer.Build()
        );
        points.Wraps = false;
        var component = new GiftsRoad
        {
            TimeLeft = time,
            pointsAmountText = points,
            giftsRoadProgressRenderer = bar.Get<GiftsRoadProgressRenderer>()!,
        };
        var header = new Row("Header", Theme.Space.BetweenTargets)
        {
            Children =
            {
                new Icon("gifts", Theme.Brass, Theme.IconSize.Large),
                new Words("Points", points),
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                time,
                new IconButton("RoadInfo", "info") { Clicked = { component.TellMore } },
            },
        };
        return new Column("GiftsRoad", Theme.Space.Step)
        {
            Padding = new(Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components = { Theme.Panel.Image(Theme.Radius.Panel), component },
            Children = { header, bar },
        };
    }

    public void InitializeGiftsRoad(GiftsRoadDetails roadDetails, int userPoints)
    {
        road = roadDetails;
        TimeLeft.Component.SetUntil(GiftsRoadPlan.SecondsLeft(roadDetails));
        giftsRoadProgressRenderer.InitializeGiftsRoadProgress(roadDetails, userPoints, GiftsHelper.GiftsRoadGiftsWallContext, done =>
            pointsAmountText.Text = ((int)MathF.Round(userPoints * Math.Clamp(done, 0, 1))).Grouped()
        );
    }

    void TellMore()
    {
        Analytics.SendEvent("GiftRoadTooltipClicked");
        if (road is not null)
            GiftsLBHelper.ShowGiftsRoadMoreInfo(road);
    }
}
