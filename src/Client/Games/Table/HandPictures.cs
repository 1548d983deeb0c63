using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The pictures of suits and contracts, by the names that the state and the games have for them.</summary>
static class HandPictures
{
    static readonly Dictionary<string, (string Path, SKColor Color)> pictures = new(StringComparer.OrdinalIgnoreCase)
    {
        ["0"] = ("Suits/hearts", Theme.Hearts),
        ["1"] = ("Suits/spades", Theme.Spades),
        ["2"] = ("Suits/diamonds", Theme.Diamonds),
        ["3"] = ("Suits/clubs", Theme.Clubs),
        ["Diamonds"] = ("Suits/diamonds", Theme.Diamonds),
        ["Queens"] = ("Cards/mini/spades-q", SKColors.White),
        ["King"] = ("Cards/mini/hearts-k", SKColors.White),
        ["Trix"] = ("Cards/mini/clubs-j", SKColors.White),
        ["Complex"] = ("Icons/games", Theme.Ink),
        ["Ltoosh"] = ("Icons/last-trick", Theme.Ink),
        ["Latsheen"] = ("Icons/last-trick", Theme.Ink),
        ["Vavader"] = ("Suits/spades", Theme.Spades),
        ["tarneeb"] = ("Suits/spades", Theme.Spades),
        ["basra"] = ("Cards/mini/diamonds-7", SKColors.White),
        ["XPS"] = ("Icons/star", Theme.Ink),
    };

    /// <summary>Shows it in the colour it has on paper. An unknown name leaves what was there.</summary>
    public static void Show(Image image, string name)
    {
        if (pictures.TryGetValue(name, out var picture))
            (image.Sprite, image.Color) = (Resources.Load<Sprite>(picture.Path), picture.Color);
    }
}
