using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Quorzel;

/// <summary>Pictures as sprites. Who was closed while one was on its way is not called back.</summary>
public static partial class ImageLoader
{
    static readonly Vector2 pivotAtCenter = new(0.5f),
        pivotAtCorner = Vector2.Zero;

    /// <summary>The address last asked for by each target: rows of lists show one thing after the other.</summary>
    static readonly PerRun<ConditionalWeakTable<Component, string>> wanted = new(() => new());

    public static void LoadSprite(string? url, Action<Sprite>? callback = null, LoadSpriteOptions? options = null)
    {
        options ??= new();
        Load(url, options, sprite =>
        {
            if (IsValid(options.CallbackWithIdentifier))
                options.CallbackWithIdentifier!(sprite, options.Identifier);
            if (IsValid(callback))
                callback!(sprite);
        });
    }

    /// <summary>Shows the picture on an image or a sprite renderer, unless a callback is there to do it.</summary>
    public static void LoadSpriteToTarget(
        string? url,
        Component? target,
        Action<Sprite>? callback = null,
        LoadSpriteOptions? options = null
    )
    {
        options ??= new();
        Want(target, url);
        Load(url, options, sprite =>
        {
            if (IsValid(options.CallbackWithIdentifier))
                options.CallbackWithIdentifier!(sprite, options.Identifier);
            else if (IsValid(callback))
                callback!(sprite);
            else if (Wants(target, url))
                Render(target, sprite, options.ScaleMultiplier);
        });
    }

    /// <summary>None when there is no such picture.</summary>
    public static async Task<Sprite?> LoadSpriteAsync(string? url, LoadSpriteOptions? options = null)
    {
        options ??= new();
        var arrived = new TaskCompletionSource<Texture?>(TaskCreationOptions.RunContinuationsAsynchronously);
        await Request(url, WishOf(options), arrived.SetResult);
        var texture = await arrived.Task;
        return texture == null ? null : ToSprite(texture, options);
    }

    public static async Task LoadSpriteToTargetAsync(string? url, Component? target, LoadSpriteOptions? options = null)
    {
        Want(target, url);
        if (await LoadSpriteAsync(url, options) is { } sprite && Wants(target, url))
            Render(target, sprite, options?.ScaleMultiplier ?? 1);
    }

    /// <param name="scaleMultiplier">1 leaves the image its size; any other is one of the picture's own size.</param>
    public static void RenderImage(Image? img, Sprite sprite, float scaleMultiplier = 1)
    {
        if (img == null)
            return;
        ShowObject(img);
        img.Sprite = sprite;
        img.Color = SKColors.White;
        if (scaleMultiplier != 1)
        {
            img.SetNativeSize();
            img.Transform.Size *= scaleMultiplier;
        }
    }

    public static void RenderSpriteRenderer(SpriteRenderer? spriteRenderer, Sprite sprite)
    {
        if (spriteRenderer == null)
            return;
        ShowObject(spriteRenderer);
        spriteRenderer.Sprite = sprite;
        spriteRenderer.Color = SKColors.White;
    }

    public static void RenderRawImage(TextureImage? rawImage, Sprite sprite)
    {
        if (rawImage == null)
            return;
        ShowObject(rawImage);
        rawImage.Texture = sprite.Texture;
        rawImage.Color = SKColors.White;
    }

    /// <summary>A picture from memory is there before the template that asked for it is complete.</summary>
    static void ShowObject(Component target)
    {
        if (target.HasOwner)
            target.Object.SetActive(true);
    }

    static void Load(string? url, LoadSpriteOptions options, Action<Sprite> show) =>
        Request(url, WishOf(options), texture =>
            {
                if (texture != null)
                    show(ToSprite(texture, options));
            })
            .Forget();

    static void Want(Component? target, string? url)
    {
        if (target != null)
            wanted.Value.AddOrUpdate(target, url ?? "");
    }

    /// <summary>False once the target has asked for another picture.</summary>
    static bool Wants(Component? target, string? url) => target != null && wanted.Value.TryGetValue(target, out var last) && last == url;

    static void Render(Component? target, Sprite sprite, float scaleMultiplier)
    {
        switch (target)
        {
            case Image image:
                RenderImage(image, sprite, scaleMultiplier);
                break;
            case SpriteRenderer spriteRenderer:
                RenderSpriteRenderer(spriteRenderer, sprite);
                break;
            case TextureImage rawImage:
                RenderRawImage(rawImage, sprite);
                break;
        }
    }

    static Wish WishOf(LoadSpriteOptions options) => new(options.ReCache, options.DaysToCache, Reusable: true);

    static Sprite ToSprite(Texture texture, LoadSpriteOptions options) =>
        new(texture, pivot: options.CenterPivot ? pivotAtCenter : pivotAtCorner);
}
