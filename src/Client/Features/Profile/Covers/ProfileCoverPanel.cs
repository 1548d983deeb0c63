using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>One of the covers to choose from.</summary>
sealed class ProfileCoverPanel : Component
{
    public const float Width = 412,
        Height = Picture + Foot;

    const float Picture = Width / 2,
        Foot = 76,
        MarkSize = 60,
        MarkInset = 26,
        PlaySize = 52;

    readonly RoundedImage cover = new()
    {
        Radius = new(Theme.Radius.Button, Theme.Radius.Button, 0, 0),
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly Label title = Theme.Title3.Label(Theme.Ivory);
    readonly SceneObject moves = Circle("Moves", "play", Theme.Night.WithAlpha(200), Theme.Ivory, PlaySize);

    public Toggle Toggle { get; } = new() { Tints = ButtonFace.Tints };

    public int profileCoverId { get; private set; }

    public static ProfileCoverPanel Create(SceneObject parent)
    {
        var panel = new ProfileCoverPanel();
        parent.Children.Add(panel.Build());
        return panel;
    }

    /// <summary>A cover that the player owns.</summary>
    public void Render(UserItem coverItem, bool active)
    {
        profileCoverId = coverItem.item_id;
        Toggle.SetSilently(active);
        ItemsHelpers.GetItem(coverItem.mini_item, item =>
        {
            if (this != null && item is not null)
                Show(item, item.GetName());
        });
    }

    /// <summary>The one that everybody has.</summary>
    public void Render(Item? coverItem, bool active)
    {
        profileCoverId = coverItem?.id ?? 0;
        Toggle.SetSilently(active);
        (cover.Sprite, cover.Color) = (ProfileCover.UsualCover, SKColors.White);
        Show(coverItem ?? new(), I18n.T("user_profile.covers.usual"));
    }

    void Show(Item item, string name)
    {
        title.Text = name;
        moves.SetActive(!string.IsNullOrEmpty(item.asset_name));
        if (!string.IsNullOrEmpty(item.avatar))
            ImageLoader.LoadSprite(item.avatar, picture =>
            {
                if (this != null)
                    (cover.Sprite, cover.Color) = (picture, SKColors.White);
            });
    }

    SceneObject Build()
    {
        var face = Theme.Row.Image(Theme.Radius.Button);
        Toggle.Target = face;
        var picture = new SceneObject("Picture") { Components = { cover, new Upright() }, Children = { moves } };
        (picture.Transform.AnchorMin, picture.Transform.AnchorMax, picture.Transform.Pivot, picture.Transform.SizeDelta) = (
            new(0, 1),
            new(1, 1),
            new(0.5f, 1),
            new(0, Picture)
        );
        (moves.Transform.AnchorMin, moves.Transform.AnchorMax, moves.Transform.AnchoredPosition) = (
            new(1, 0),
            new(1, 0),
            new(-PlaySize, PlaySize * 0.8f)
        );
        var name = new Words("Name", title);
        (name.Transform.AnchorMin, name.Transform.AnchorMax, name.Transform.Pivot, name.Transform.SizeDelta) = (
            default,
            new(1, 0),
            new(0.5f, 0),
            new(0, Foot)
        );
        Toggle.Mark = ChosenMark();
        return new("Cover") { Components = { face, Toggle, this }, Children = { picture, name, Toggle.Mark! } };
    }

    static SceneObject ChosenMark()
    {
        var check = Circle("Check", "check", Theme.Brass, Theme.Night, MarkSize);
        (check.Transform.AnchorMin, check.Transform.AnchorMax, check.Transform.AnchoredPosition) = (
            new(0, 1),
            new(0, 1),
            new(MarkInset, -MarkInset)
        );
        var mark = new SceneObject("Chosen")
        {
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 6,
                    TakesRays = false,
                },
            },
            Children = { check },
        };
        mark.Transform.Fill();
        return mark;
    }

    static SceneObject Circle(string name, string icon, SKColor color, SKColor sign, float size) =>
        new(name)
        {
            Transform = { Size = new(size) },
            Components =
            {
                new RoundedImage
                {
                    Color = color,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Icon(icon, sign, size * 0.55f) },
        };
}
