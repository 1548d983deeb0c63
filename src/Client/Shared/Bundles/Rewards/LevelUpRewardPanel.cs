using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.LevelUp;

/// <summary>One reward of a new level or a chest, with how often it is given and how long it lasts.</summary>
sealed class LevelUpRewardPanel : Component
{
    const double Duration = 0.33,
        Fade = 0.3;
    const float CountSize = 76;

    int rewardCounter;

    public required RewardPicture rewardImage { get; init; }
    public required Label rewardName { get; init; }
    public required Label descriptionText { get; init; }
    public required Label rewardCountText { get; init; }

    /// <summary>Holds the count, from two on.</summary>
    public required SceneObject bubble { get; init; }
    public required TransparencyGroup Texts { get; init; }

    public static SceneObject Build(Vector2 size)
    {
        var (name, description, count) = (
            Line(Theme.Title3, Theme.BrassLight),
            Line(Theme.Body2, Theme.Mist),
            Theme.Title3.Label(Theme.Ivory)
        );
        var picture = RewardPicture.Build(size.Y * 0.5f);
        picture.Components.Add(new LayoutElement { MinHeight = 0, PreferredHeight = size.Y * 0.5f });
        var bubble = new SceneObject("Count")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                AnchoredPosition = new(-CountSize / 4),
                Size = new(CountSize),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
            },
            Children = { new Words("Number", count) { Transform = { Size = new(CountSize) } } },
        };
        var texts = new TransparencyGroup();
        var panel = new LevelUpRewardPanel
        {
            rewardImage = picture.Get<RewardPicture>()!,
            rewardName = name,
            descriptionText = description,
            rewardCountText = count,
            bubble = bubble,
            Texts = texts,
        };
        var content = new Column("Content", 4, Alignment.MiddleCenter)
        {
            Padding = new(16),
            ExpandsWidth = true,
            Children =
            {
                picture,
                new Column("Texts")
                {
                    ExpandsWidth = true,
                    Components = { texts },
                    Children = { new Words("Name", name), new Words("Description", description) },
                },
            },
        };
        content.Transform.Fill();
        return new SceneObject("RewardPanel")
        {
            Transform = { Size = size },
            Components = { Theme.Panel.Image(Theme.Radius.Panel), panel },
            Children = { content, bubble },
        };
    }

    public void Render(VitalsRenderInfo vital)
    {
        rewardImage.Show(vital.itemSprite);
        Render(vital.textInfo.itemName, duration: null, amount: 1);
    }

    /// <param name="details">None for a single one that lasts.</param>
    public void Render(Item item, ItemDetails? details)
    {
        rewardImage.Show(item);
        Render(
            item.applies_on == ItemsHelpers.AppliesOn.Emote ? I18n.T("store.tabs.my_emote") : item.GetName(),
            details?.duration_days,
            details?.amount ?? 1
        );
    }

    public void AddItem(int amount = 1)
    {
        rewardCounter += amount;
        rewardCountText.Text = rewardCounter.ToString(CultureInfo.InvariantCulture);
        bubble.SetActive(rewardCounter > 1);
    }

    public void Appear()
    {
        Transform.LocalScale = new(0);
        Transform.ScaleTo(1, Duration).Ease(Ease.OutBack);
        Texts.Alpha = 0;
    }

    public void RenderTextVisual() => Texts.FadeTo(1, Fade);

    public void UnRenderTextAndVfxVisual() => Texts.FadeTo(0, Fade);

    /// <summary>Flies into what receives it.</summary>
    public void UnRender(ReceivingPlayer player)
    {
        Transform.ScaleTo(0, Fade).Ease(Ease.InBack);
        Transform.MoveTo(player.Picture.Position, Fade).Ease(Ease.InBack).OnComplete(player.Pulse);
    }

    void Render(string title, float? duration, int amount)
    {
        rewardName.Text = title;
        var lasts = Helpers.TimeHelper.GetDurationText(duration);
        descriptionText.Text = lasts;
        descriptionText.Object.SetActive(lasts != "");
        AddItem(amount);
    }

    static Label Line(TypeStyle type, SkiaSharp.SKColor color)
    {
        var label = type.Label(color);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, type.Size, 20);
        return label;
    }
}
