/*
 * Draws a pill that is a button as a whole: an icon at the left, the amount across it and a green
 * plus at the right. The constructor places the icon and the plus by anchors, so neither takes
 * room from the amount.
 */
using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>What the player has of something, and a way to get more of it.</summary>
sealed class StorePill : PressableObject
{
    const float PillHeight = 96,
        IconInset = 56,
        PlusSize = 68,
        PlusInset = 48,
        PlusIcon = 36;

    public StorePill(string name, string icon, SceneObject amount)
        : base(name, Theme.Panel, PillHeight)
    {
        Radius = Corners.Pill;
        // Lets pills that stand in one row share its spare width equally.
        Room.FlexibleWidth = 1;
        var picture = new Icon(icon, Theme.Brass, Theme.IconSize.Large);
        picture.Transform.AnchorMin = picture.Transform.AnchorMax = new(0, 0.5f);
        picture.Transform.AnchoredPosition = new(IconInset, 0);
        amount.Transform.Fill();
        Children.Add(picture);
        Children.Add(amount);
        Children.Add(Plus());
        Picture = picture.Transform;
    }

    /// <summary>
    /// Exposed so that the tokens' flight can end at the icon.
    /// </summary>
    public Transform Picture { get; }

    static SceneObject Plus() =>
        new("Plus")
        {
            Transform =
            {
                AnchorMin = new(1, 0.5f),
                AnchorMax = new(1, 0.5f),
                AnchoredPosition = new(-PlusInset, 0),
                Size = new(PlusSize),
            },
            Components =
            {
                new RoundedImage
                {
                    // The plus is only a picture; since it takes no rays, a press on it reaches
                    // the pill beneath.
                    Color = Theme.Buttons.Green.Top,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Icon("plus", Theme.Ivory, PlusIcon) },
        };
}
