using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>One thing of several that can be won: a picture, and how much or what it is.</summary>
sealed class ItemRenderer : Component
{
    public required Label title { get; init; }
    public required Image icon { get; init; }

    /// <summary>Stands between this and the next one.</summary>
    public required SceneObject seperator { get; init; }

    /// <summary>The picture that was asked for last.</summary>
    string? imageIdentifier;

    public static SceneObject Build(TypeStyle type)
    {
        var (picture, title, plus) = (
            new Icon(null, SKColors.White, type.Size * 1.25f, "Picture"),
            type.Label(Theme.BrassLight),
            type.Label(Theme.Mist, "+")
        );
        title.Wraps = plus.Wraps = false;
        var separator = new Words("Separator", plus) { Object = { ActiveSelf = false } };
        return new Row("Prize", 12, Alignment.MiddleCenter)
        {
            Components =
            {
                new ItemRenderer
                {
                    title = title,
                    icon = picture.Image,
                    seperator = separator,
                },
            },
            Children = { picture, new Words("Title", title), separator },
        };
    }

    public void SetTitle(string text)
    {
        title.Text = text;
        title.Object.SetActive(text != "");
    }

    public void SetItem(string text, Sprite? sprite, bool addSeparator)
    {
        imageIdentifier = null;
        Show(text, sprite, addSeparator);
    }

    /// <param name="onComplete">Called in any case.</param>
    public void SetItem(string text, string? url, bool addSeparator, Action? onComplete = null)
    {
        Show(text, null, addSeparator);
        imageIdentifier = url;
        Load().Forget();

        async Task Load()
        {
            var sprite = await ImageLoader.LoadSpriteAsync(url);
            if (this != null && imageIdentifier == url)
                icon.Sprite = sprite;
            onComplete?.Invoke();
        }
    }

    void Show(string text, Sprite? sprite, bool addSeparator)
    {
        SetTitle(text);
        icon.Sprite = sprite;
        seperator.SetActive(addSeparator);
    }
}
