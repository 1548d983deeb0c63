/*
 * Shows the rewards of a milestone in a bubble next to a copy of its picture. Two templates share
 * one private Build, which differs only in the side on which the bubble hangs. RenderRewardedItems
 * lays the copy over the given picture and lets GiftsRoadReward fill the bubble with a line for
 * each reward. Only when the lines are there is the layout rebuilt and the bubble moved into view.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.SocialGifting.GiftsRoadRewardTip>("SocialGifting/GiftsRoad/GiftsRoadRewardTip")]
[assembly: Template<Quorzel.SocialGifting.GiftsRoadRewardTip.Reversed>("SocialGifting/GiftsRoad/GiftsRoadRewardTip_Reversed")]

namespace Quorzel.SocialGifting;

/// <summary>What is in a milestone's chest, in a bubble above it, or below.</summary>
sealed class GiftsRoadRewardTip : Component, ITemplate
{
    const float Width = 460;
    const double FadeTime = 0.2;

    /// <summary>
    /// Exists to give the second template a type of its own; its Build yields an ordinary
    /// GiftsRoadRewardTip, with the bubble below.
    /// </summary>
    internal abstract class Reversed : ITemplate
    {
        public static SceneObject Build() => GiftsRoadRewardTip.Build(isBelow: true);
    }

    /// <summary>Where a press has been: it stays bright.</summary>
    public required Image milestoneImage { get; init; }
    public required SceneObject contentParent { get; init; }

    public static SceneObject Build() => Build(isBelow: false);

    static SceneObject Build(bool isBelow)
    {
        // Anchor and pivot are opposite edges, so the bubble touches the picture from outside.
        // Below, the anchor is (0.5, 0) and the pivot (0.5, 1): the bubble's top hangs from the
        // picture's bottom, and the negative offset adds the gap. Above, all of this is mirrored.
        var edge = new Vector2(0.5f, isBelow ? 0 : 1);
        var rows = new Column("Rewards", Theme.Space.Step)
        {
            Transform =
            {
                AnchorMin = edge,
                AnchorMax = edge,
                Pivot = Vector2.One - edge,
                Size = new(Width, 0),
                AnchoredPosition = new(0, isBelow ? -Theme.Space.BetweenTargets : Theme.Space.BetweenTargets),
            },
            Padding = new(Theme.Space.BetweenTargets),
            ExpandsWidth = true,
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        var chest = new Image { KeepsProportions = true, TakesRays = false };
        // The bubble is a child of the picture, so it follows when RenderRewardedItems moves and
        // resizes that.
        var place = new SceneObject("Milestone") { Components = { chest }, Children = { rows } };
        var tip = new SceneObject("GiftsRoadRewardTip")
        {
            Components =
            {
                new TransparencyGroup { Alpha = 0 },
                new GiftsRoadRewardTip { milestoneImage = chest, contentParent = rows },
            },
            Children = { place },
        };
        // Covers the parent's whole area; the group on it starts transparent and is faded in by
        // RenderRewardedItems.
        tip.Transform.Fill();
        return tip;
    }

    public void RenderRewardedItems(RewardBundle rewardBundle, Transform imageRectTransform, Sprite? milestoneIcon)
    {
        Object.Get<TransparencyGroup>()!.FadeTo(1, FadeTime);
        (milestoneImage.Sprite, milestoneImage.Transform.Size) = (milestoneIcon, imageRectTransform.Size);
        // Position is used rather than an anchored one, because the two pictures need not have the
        // same parent.
        milestoneImage.Transform.Position = imageRectTransform.Position;
        GiftsRoadReward.Show(rewardBundle, contentParent, () =>
        {
            // The bubble's height follows from its lines, so it must be laid out before it can be
            // kept in view; the other way round, an outdated size would be used.
            Layouts.Rebuild(Transform);
            TooltipPlaces.KeepInView(contentParent.Transform);
        });
    }
}

/// <summary>A reward in a line: its picture, its name, and how long or how many.</summary>
static class GiftsRoadReward
{
    const float PictureSize = 72;

    /// <param name="isDone">Told when all lines stand there.</param>
    public static void Show(RewardBundle reward, SceneObject rows, Action? isDone = null) => RewardBundleHelper.RenderInfo(reward, info =>
        {
            // Without rows or info nothing is added, and isDone is not told either. Otherwise
            // lines are appended after whatever the rows already hold.
            if (rows == null || info is null)
                return;
            // Vitals bring their sprite along and pass a quantity of 1, so they show no count.
            foreach (var vital in info.rewardVitals)
                rows.Children.Add(Row(vital.textInfo.itemName, new Image { Sprite = vital.itemSprite }, 1));
            foreach (var item in info.rewardItems)
            {
                // The row is added with an empty picture and the image is loaded into it
                // afterwards, so the order of lines does not depend on loading.
                var picture = new Image();
                var row = Row(item.textInfo.itemName, picture, item.textInfo.quantity, item.textInfo.itemAdditionalInfo);
                rows.Children.Add(row);
                ItemsHelpers.PreviewOnPress(row, item.item);
                ImageLoader.LoadSpriteToTarget(item.itemImageUrl, picture);
            }
            isDone?.Invoke();
        });

    /// <summary>
    /// Also changes the picture it is given: that takes no rays, which leaves presses to the row,
    /// where PreviewOnPress is set for items.
    /// </summary>
    static SceneObject Row(string text, Image picture, int quantity, string? more = null)
    {
        (picture.KeepsProportions, picture.TakesRays) = (true, false);
        var texts = new Column("Texts", alignment: Alignment.MiddleLeft)
        {
            ExpandsWidth = true,
            GivesWay = true,
            Children = { Line("Text", Theme.Title3.Label(Theme.Ivory, text)) },
        };
        if (!string.IsNullOrEmpty(more))
            texts.Children.Add(Line("More", Theme.Body2.RichLabel(Theme.Mist, more)));
        var row = new Row("Reward", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.BetweenBlocks, 8),
            Components = { Theme.Panel.Image(Theme.Radius.Button) },
            Children = { new Artwork("Picture", picture, PictureSize), texts },
        };
        // A quantity of 3 reads x3; 1 or less adds no label.
        if (quantity > 1)
            row.Children.Add(new Words("Quantity", Theme.Title3.Label(Theme.BrassLight, FormattableString.Invariant($"x{quantity}"))));
        return row;
    }

    /// <summary>It comes with its letters in order, so it may grow smaller, but not wrap.</summary>
    static Words Line(string name, TextLabel label)
    {
        (label.Wraps, label.SmallestSize, label.LargestSize) = (false, Theme.Caption2.Size, label.FontSize);
        return new(name, label, atStart: true);
    }
}
