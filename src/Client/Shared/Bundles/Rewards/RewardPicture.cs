using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>Shows one reward after another: a plain picture, or the content of an item that moves. What comes too late for its reward is dropped.</summary>
sealed class RewardPicture : Component
{
    /// <summary>Kinds that are seen best as pictures, although they have content.</summary>
    static readonly LoadAsSpriteManager asPictures = new()
    {
        CardBack = true,
        SeatSpecial = true,
        ProfileCover = true,
    };

    object? wanted;
    SceneObject? content;

    public required Image Still { get; init; }

    /// <summary>Of what moves.</summary>
    public required SceneObject Holder { get; init; }

    public static SceneObject Build(float size)
    {
        var still = new SceneObject("Still")
        {
            Components =
            {
                new Image { KeepsProportions = true, TakesRays = false },
            },
        };
        var holder = new SceneObject("Content") { ActiveSelf = false };
        still.Transform.Fill();
        holder.Transform.Fill();
        return new SceneObject("Picture")
        {
            Transform = { Size = new(size) },
            Components =
            {
                new RewardPicture { Still = still.Get<Image>()!, Holder = holder },
            },
            Children = { still, holder },
        };
    }

    public void Show(Sprite? sprite)
    {
        Clear();
        Take(sprite);
    }

    public void Show(Item item)
    {
        Clear();
        Display(item).Forget();
    }

    public void Clear()
    {
        wanted = null;
        content.OrNull()?.Destroy();
        Still.Color = SKColors.Transparent;
        Still.Object.SetActive(true);
        Holder.SetActive(false);
    }

    async Task Display(Item item)
    {
        var mine = wanted = new();
        var moves = item.applies_on is ItemsHelpers.AppliesOn.Emote or ItemsHelpers.AppliesOn.Competition;
        Holder.SetActive(moves);
        Still.Object.SetActive(!moves);
        await item.DisplayAsset(
            (sprite, made) =>
            {
                if (this == null || mine != wanted)
                    made.OrNull()?.Destroy();
                else if (made != null)
                    Place(made);
                else if (sprite != null)
                    Take(sprite);
            },
            Holder,
            loadAsSpriteManager: asPictures
        );
    }

    void Place(SceneObject made)
    {
        content = made;
        made.Transform.Fill();
    }

    void Take(Sprite? sprite)
    {
        Still.Sprite = sprite;
        Still.Color = SKColors.White;
        Still.Object.SetActive(true);
        Holder.SetActive(false);
    }
}
