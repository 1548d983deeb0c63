using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>A milestone at its place on the bar: a chest, what it takes, and a mark once it is reached. A press tells what is in it.</summary>
sealed class GiftsRoadMileStone : Component
{
    const float Width = 112,
        ChestSize = 92,
        MarkSize = 44,
        Passed = 0.5f;
    const double FadeTime = 0.25;

    bool completed;

    public required Label requiredPointsText { get; init; }
    public required Image milestoneImage { get; init; }
    public required SceneObject checkMarkPlayer { get; init; }

    /// <summary>Its place on the bar.</summary>
    public required float requiredFillValue { get; init; }

    public static GiftsRoadMileStone Create(SceneObject bar, GiftsRoadMileStoneDetails details, int index, float place, string context)
    {
        var points = new TypeStyle(Theme.Caption2.Size, Bold: true).Label(Theme.Ivory, details.points_needed.Grouped());
        points.Wraps = false;
        var chest = new Image { Sprite = RewardChest.Picture(index, "closed"), KeepsProportions = true };
        var mark = new SceneObject("Reached")
        {
            ActiveSelf = false,
            Transform = { Size = new(MarkSize) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
            },
            Children = { new Icon("check", Theme.Night, MarkSize * 0.6f) },
        };
        var milestone = new GiftsRoadMileStone
        {
            requiredPointsText = points,
            milestoneImage = chest,
            checkMarkPlayer = mark,
            requiredFillValue = place,
        };
        var picture = new SceneObject("Chest")
        {
            Transform = { Size = new(ChestSize), AnchoredPosition = new(0, 66) },
            Components = { chest, new Upright() },
        };
        bar.Children.Add(
            new SceneObject("Milestone")
            {
                Transform =
                {
                    AnchorMin = new(place, 0.5f),
                    AnchorMax = new(place, 0.5f),
                    Size = new(Width, 2 * Width),
                },
                Components =
                {
                    new Image { Color = SkiaSharp.SKColors.Transparent },
                    new Button { Clicked = { () => Tell(details, picture, chest, context) } },
                    milestone,
                },
                Children =
                {
                    picture,
                    mark,
                    new Words("Points", points) { Transform = { Size = new(Width, 44), AnchoredPosition = new(0, -48) } },
                },
            }
        );
        if (!string.IsNullOrEmpty(details.image))
            ImageLoader.LoadSpriteToTarget(details.image, chest);
        return milestone;
    }

    public void MarkAsComplete()
    {
        if (completed)
            return;
        completed = true;
        requiredPointsText.Color = Theme.BrassLight;
        checkMarkPlayer.SetActive(true);
        milestoneImage.FadeTo(Passed, FadeTime);
    }

    static void Tell(GiftsRoadMileStoneDetails details, SceneObject picture, Image chest, string context)
    {
        Analytics.SendEvent("GiftRoadPrizeClicked", new() { ["source"] = context });
        GiftsLBHelper.ShowGiftsRoadRewardTip(
            details.reward ?? new(),
            picture.Transform,
            chest.Sprite,
            reversed: context == GiftsHelper.GiftsRoadHomeContext
        );
    }
}
