using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.SocialGifting.GiftRoadTopNotchUI>("SocialGifting/GiftsRoad/GiftRoadNotch")]

namespace Quorzel.SocialGifting;

/// <summary>The player's points on the road as they rise, in a panel that slides down from the upper edge.</summary>
sealed class GiftRoadTopNotchUI : Component, ITemplate
{
    const double Counting = 0.5;

    public required Label progressCounter { get; init; }

    public static SceneObject Build()
    {
        var counter = Theme.Title1.Label(Theme.BrassLight);
        counter.Wraps = false;
        return new("GiftRoadNotch")
        {
            Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter }, new ReadingOrder(), new GiftRoadTopNotchUI { progressCounter = counter } },
            Children = { new Icon("gifts", Theme.Brass, Theme.IconSize.Large), new SceneObject("Points") { Components = { counter, new Upright() } } },
        };
    }

    /// <param name="target">Of the milestone that the player is on.</param>
    public void Count(int from, int to, int target, double after)
    {
        progressCounter.Text = Write(from);
        progressCounter.DOTextInt(from, to, Counting, Write).After(after);

        string Write(int points) => $"{points.ToString("N0", CultureInfo.InvariantCulture)} / {target.ToString("N0", CultureInfo.InvariantCulture)}";
    }
}
