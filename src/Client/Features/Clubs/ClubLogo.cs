using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A club's picture, or an emblem for a club without one. A list may give it one club after another.</summary>
public sealed class ClubLogo : Component
{
    public required Image avatarImage { get; init; }
    /// <summary>Shown as long as there is no picture.</summary>
    public required Image cupImage { get; init; }

    string _lastAvatar = "";

    /// <summary>Round, with its own rim.</summary>
    internal static SceneObject Build(float size, string name = "ClubLogo")
    {
        var picture = new RoundedImage { Radius = Corners.Pill, OutlineColor = Theme.Brass, OutlineWidth = 3, TakesRays = false };
        var emblem = new Icon("clubs", SKColors.White, size * 0.7f, "Emblem");
        return new(name)
        {
            Transform = { Size = new(size) },
            Components = { new LayoutElement { MinWidth = size, MinHeight = size, PreferredWidth = size, PreferredHeight = size }, new ClubLogo { avatarImage = picture, cupImage = emblem.Image }, new Upright() },
            Children = { emblem, new SceneObject("Picture") { ActiveSelf = false, Transform = { Size = new(size) }, Components = { picture } } },
        };
    }

    /// <param name="avatar">The server says "false" where there is none.</param>
    public void UpdateClubAvatar(string? avatar)
    {
        var isThere = !string.IsNullOrEmpty(avatar) && !avatar.Equals("false", StringComparison.OrdinalIgnoreCase);
        if (avatar == _lastAvatar)
            return;
        _lastAvatar = avatar ?? "";
        Show(null);
        if (isThere)
        {
            ImageLoader.LoadSprite(avatar!, sprite =>
            {
                if (this != null && _lastAvatar == avatar)
                    Show(sprite);
            });
        }
    }

    public void MarkClubAsDeleted(bool state) => avatarImage.Color = cupImage.Color = state ? DesignConsts.GRAY2 : DesignConsts.WHITE;

    void Show(Sprite? picture)
    {
        avatarImage.Sprite = picture;
        avatarImage.Object.SetActive(picture != null);
        cupImage.Object.SetActive(picture == null);
    }
}
