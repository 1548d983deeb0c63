using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>How far the next milestone is: its chest, a bar, and the points. Each motion tells how long it lasts.</summary>
sealed class GiftRoadMiniUI : Component
{
    const double Filling = 0.5,
        Growing = 0.25,
        Celebrating = 1,
        Vanishing = 0.25,
        StarsLast = 0.5;
    const float Grown = 1.35f,
        BarHeight = 20,
        StarsSize = 3;

    public required Label progressCounter { get; init; }
    public required RoundedImage progressBarFill { get; init; }
    public required Image chest { get; init; }

    /// <param name="isWide">With the chest beside the bar, and not above it.</param>
    public static SceneObject Build(float chestSize, TypeStyle type, bool isWide)
    {
        var counter = type.Label(Theme.Ivory);
        (counter.Wraps, counter.SmallestSize, counter.LargestSize) = (false, type.Size * 0.7f, type.Size);
        var fill = new RoundedImage
        {
            Gradient = new(Theme.BrassLight, Theme.Brass),
            Radius = Corners.Pill,
            FillFrom = I18n.IsCurrentLangRTL() ? Side.Right : Side.Left,
            FillAmount = 0,
            TakesRays = false,
        };
        var filled = new SceneObject("Fill") { Components = { fill } };
        filled.Transform.Fill();
        var chest = new Image { KeepsProportions = true, TakesRays = false };
        var picture = new Artwork("Chest", chest, chestSize) { Object = { ActiveSelf = false }, Components = { new TransparencyGroup() } };
        var points = new Words("Points", counter) { Components = { new TransparencyGroup() } };
        var bar = new SceneObject("Bar")
        {
            Components =
            {
                Theme.Pill.Image(),
                new TransparencyGroup(),
                new LayoutElement { Height = BarHeight },
            },
            Children = { filled },
        };
        var mini = new GiftRoadMiniUI
        {
            progressCounter = counter,
            progressBarFill = fill,
            chest = chest,
        };
        if (!isWide)
        {
            var column = Column(picture, points, bar);
            column.Components.Add(mini);
            return column;
        }
        return new Row("Progress", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Components = { mini },
            Children = { picture, Column(points, bar) },
        };
    }

    static SceneObject Column(params ReadOnlySpan<SceneObject> parts)
    {
        var column = new Column("Way", Theme.Space.Step, Alignment.MiddleCenter) { ExpandsWidth = true, Grows = true };
        foreach (var part in parts)
            column.Children.Add(part);
        return column;
    }

    public void UpdateRoadMiniUI(int points, int target, string? chestImage)
    {
        progressBarFill.FillAmount = Share(points, target);
        Write(points, target);
        UpdateChestImage(chestImage);
    }

    public void UpdateChestImage(string? url)
    {
        if (string.IsNullOrEmpty(url))
            return;
        ImageLoader.LoadSprite(url, picture =>
        {
            if (this == null)
                return;
            chest.Sprite = picture;
            chest.Object.SetActive(true);
        });
    }

    public double AnimateProgress(int from, int to, int target)
    {
        progressBarFill.FillTo(Share(to, target), Filling);
        var shown = (float)from;
        Tweens.To(this, _ => shown, (mini, points) => mini.Write((int)(shown = points), target), Math.Clamp(to, 0, target), Filling);
        return Filling;
    }

    public double AnimateMilestoneComplete(bool createParticleEffect)
    {
        if (createParticleEffect)
            ShowStars();
        var place = chest.Transform;
        Tweens
            .Sequence()
            .Append(place.ScaleTo(Grown, Growing).Ease(Ease.InBack))
            .Interval(Celebrating)
            .Append(place.ScaleTo(1, Growing).Ease(Ease.InBack));
        return 2 * Growing + Celebrating;
    }

    /// <summary>What has been reached makes room for what comes next.</summary>
    public double ResetToNextMileStone(GiftsRoadMileStoneDetails milestone, int prevMilestoneTargetPoints)
    {
        TransparencyGroup[] parts = [Group(chest), Group(progressCounter), Group(progressBarFill.Object.Parent!)];
        chest.Transform.ScaleTo(0, Vanishing).Ease(Ease.InBack);
        foreach (var part in parts)
            part.FadeTo(0, Vanishing);
        CallLater(
            () =>
            {
                UpdateRoadMiniUI(0, milestone.points_needed - prevMilestoneTargetPoints, milestone.image);
                chest.Transform.ScaleTo(1, Vanishing).Ease(Ease.OutBack);
                foreach (var part in parts)
                    part.FadeTo(1, Vanishing);
            },
            Vanishing
        );
        return 2 * Vanishing;
    }

    static TransparencyGroup Group(Component part) => Group(part.Object);

    static TransparencyGroup Group(SceneObject part) => part.Get<TransparencyGroup>()!;

    static float Share(int points, int target) => target <= 0 ? 1 : Math.Clamp((float)points / target, 0, 1);

    void Write(int points, int target) => progressCounter.Text = $"{points.Grouped()}/{target.Grouped()}";

    void ShowStars()
    {
        var picture = new Image { Sprite = Resources.Load<Sprite>("Marks/gift-stars"), TakesRays = false };
        var stars = new SceneObject("Stars")
        {
            Components =
            {
                picture,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        chest.Object.Children.Add(stars);
        stars.Transform.Size = chest.Transform.Size * StarsSize;
        stars.Transform.LocalScale = new(0.4f);
        stars.Transform.ScaleTo(1, StarsLast).Ease(Ease.OutCubic);
        picture.FadeTo(0, 2 * StarsLast).OnComplete(stars.Destroy);
    }
}
