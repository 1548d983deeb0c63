using System.Numerics;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Beside the image of a profile cover: whatever was asked for last is shown, and nothing of what was before.</summary>
public sealed partial class ProfileCover : Component
{
    /// <summary>The widths that moving covers are laid out for.</summary>
    const float WidthOnWideTable = 860,
        Width = 970;
    const float Height = 380;

    SceneObject? moving;
    object? wanted;

    public void ShowPicture(string? url, Action<Sprite>? onImageLoaded)
    {
        var mine = Begin();
        ImageLoader.LoadSprite(url, sprite =>
        {
            if (mine != wanted)
                return;
            var image = Object.Get<Image>()!;
            image.Sprite = sprite;
            image.Color = image.Color.WithAlpha(byte.MaxValue);
            onImageLoaded?.Invoke(sprite);
        });
    }

    /// <param name="playerName">As typed.</param>
    public async Task ShowMoving(Item item, string playerName, SceneObject parent)
    {
        var (mine, address) = (Begin(), item.asset_name!);
        var image = Object.Get<Image>()!;
        image.Color = image.Color.WithAlpha(0);
        var template = await AddressableHelper.Load(address, item.applies_on);
        if (this == null || parent == null || mine != wanted)
            return;
        if (template == null)
        {
            Analytics.Log("failed to load animated profile cover " + address);
            ShowUsual();
            return;
        }
        parent.SetActive(true);
        moving = AddressableHelper.Instantiate(address, item.applies_on, template, parent)!;
        moving.SetAsFirstSibling();
        if (moving.Get<SkeletonPlayer>() is { } figure)
            figure.Play(figure.FirstAnimation, loops: true);
        if (moving.FindDeepChild("PlayerNameText")?.Get<RichLabel>() is { } name)
            RunTimeTextFixer.Fix(name, RichText.Escape(playerName));
        // One that is all of a piece covers its place.
        var drawn = moving.Transform.Size;
        if (moving.ChildCount == 0 && drawn.Y > 0)
            moving.Add(new AspectFitter { Mode = AspectMode.CoverParent, Ratio = drawn.X / drawn.Y });
        else if (SignedIn.Settings is { use_new_profile_page: true })
            Arrange(moving);
    }

    /// <summary>Moves the parts of a cover to where the profile's page leaves room for them.</summary>
    public static void Arrange(SceneObject cover)
    {
        // Covers are downloaded: one of another build stays as it was drawn.
        if (cover.ChildCount < 8)
            return;
        var isWide = OurSceneManager.InLandScapeScene();
        if (!isWide)
        {
            var place = cover.Transform;
            (place.Pivot, place.AnchorMin, place.AnchorMax) = (new(0.5f, 1), new(0, 1), new(1, 1));
            place.SizeDelta = place.SizeDelta with { Y = Height };
        }
        foreach (var raised in cover.Children.Skip(1).Take(2))
            MoveVertically(raised.Transform, isWide ? 90 : 15);
        MoveVertically(cover.Children[6].Transform, isWide ? 35 : -60);
        cover.GetOrAdd<AspectRatioScaler>().SetReferenceSize(isWide ? WidthOnWideTable : Width);
        var top = cover.Children[7];
        if (isWide)
        {
            top.SetActive(false);
            return;
        }
        PinToTopOfScreen(top.Transform);
        MoveVertically(top.Transform, -15);
    }

    static void MoveVertically(Transform place, float amount) => place.AnchoredPosition += new Vector2(0, amount);

    static void PinToTopOfScreen(Transform place)
    {
        if (place.Object.GetInParents<Canvas>() is not { } canvas)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        canvas.Transform.GetWorldCorners(corners);
        place.Pivot = place.AnchorMin = place.AnchorMax = new(0.5f, 1);
        place.Position = place.Position with { Y = corners[2].Y };
    }

    object Begin()
    {
        moving.OrNull()?.Destroy();
        moving = null;
        return wanted = new();
    }
}
