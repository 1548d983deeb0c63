/*
 * Shows one picture for what a competition is played for. TypeOf reduces the reward bundle to a
 * kind, and Show sets a built-in picture for it at once. For items it then loads the picture of
 * the first one, which replaces the built-in one when it arrives.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

enum PrizeType
{
    Normal,
    Item,
    XP,
    Zorva,
}

/// <summary>A large picture of the first thing that a competition is played for.</summary>
sealed class PrizePicture : Component
{
    public required Image image { get; init; }

    /// <summary>Pressed, a loot box tells what may be in it.</summary>
    public bool TellsOfBoxes { get; set; }

    /// <summary>
    /// Tells a late load whether its competition is still on display. ShowComputer sets it to null,
    /// so a load still under way is dropped.
    /// </summary>
    Competition? shown;

    public static SceneObject Build(float size)
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        return new Artwork("PrizePicture", image, size) { Components = { new PrizePicture { image = image } } };
    }

    /// <summary>
    /// The first match wins, so a bundle with both items and XP counts as Item. One with none of
    /// the three is Normal, as is a missing bundle.
    /// </summary>
    public static PrizeType TypeOf(Competition competition) =>
        competition.reward_bundle switch
        {
            null => PrizeType.Normal,
            var bundle when bundle.ContainsItems() => PrizeType.Item,
            var bundle when bundle.ContainsZorva() => PrizeType.Zorva,
            var bundle when bundle.ContainsXPs() => PrizeType.XP,
            _ => PrizeType.Normal,
        };

    public void Show(Competition competition)
    {
        shown = competition;
        var type = TypeOf(competition);
        (image.Color, image.TakesRays) = (SKColors.White, false);
        image.Sprite = Resources.Load<Sprite>(
            "Competitions/"
                + type switch
                {
                    PrizeType.Item => "item",
                    PrizeType.XP => "xp",
                    PrizeType.Zorva => "premium",
                    _ => "tokens",
                }
        );
        // TypeOf gives Item only when there is a bundle, so it cannot be null here. An empty list
        // passes null on, and the built-in picture stays.
        if (type == PrizeType.Item)
            competition.reward_bundle!.GetItems(items => ShowItem(competition, items.FirstOrDefault()).Forget());
    }

    /// <summary>What it is played with, whatever it is played for.</summary>
    public void ShowComputer() => (shown, image.Sprite) = (null, Resources.Load<Sprite>("Avatars/computer"));

    async Task ShowItem(Competition competition, Item? item)
    {
        // The order matters: the last two tests run after the load, when the component may be
        // destroyed or showing another competition. If any test fails, the picture is left alone.
        if (
            item is not null
            && await ImageLoader.LoadSpriteAsync(QuorzelBundleHelper.ImageOf(item)) is { } sprite
            && this != null
            && shown == competition
        )
        {
            image.Sprite = sprite;
            if (TellsOfBoxes)
                ItemsHelpers.PreviewOnPress(Object, item);
        }
    }
}
