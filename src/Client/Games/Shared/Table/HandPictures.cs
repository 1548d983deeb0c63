using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The pictures of suits and contracts, and what players call these, by the names that the state and the games have for them.</summary>
static class HandPictures
{
    static readonly Dictionary<string, (string Path, SKColor Color)> pictures = new(StringComparer.OrdinalIgnoreCase)
    {
        ["-1"] = ("Icons/sun", Theme.Ink),
        ["0"] = ("Suits/hearts", Theme.Hearts),
        ["1"] = ("Suits/spades", Theme.Spades),
        ["2"] = ("Suits/diamonds", Theme.Diamonds),
        ["3"] = ("Suits/clubs", Theme.Clubs),
        ["Diamonds"] = ("Contracts/diamonds", SKColors.White),
        ["Queens"] = ("Contracts/queens", SKColors.White),
        ["King"] = ("Contracts/king-of-hearts", SKColors.White),
        ["Trix"] = ("Contracts/trix", SKColors.White),
        ["Complex"] = ("Contracts/complex", SKColors.White),
        ["Ltoosh"] = ("Contracts/tricks", SKColors.White),
        ["Latsheen"] = ("Contracts/tricks", SKColors.White),
        ["Vavader"] = ("Suits/spades", Theme.Spades),
        ["tarneeb"] = ("Contracts/trump", SKColors.White),
        ["basra"] = ("Icons/star", Theme.Ink),
        ["XPS"] = ("Icons/star", Theme.Ink),
    };

    public static string TermOf(string contract) => "in_game.popups.choose_your_hand." + contract.ToLowerInvariant();

    public static bool Has(string name) => pictures.ContainsKey(name);

    /// <summary>Suits are drawn in the colours of ink, contracts on a ground of their own.</summary>
    public static bool NeedsPaper(string name) => !pictures[name].Path.StartsWith("Contracts/", StringComparison.Ordinal);

    /// <summary>Shows it in the colour it has on paper. An unknown name leaves what was there.</summary>
    public static void Show(Image image, string name)
    {
        if (pictures.TryGetValue(name, out var picture))
            (image.Sprite, image.Color) = (Resources.Load<Sprite>(picture.Path), picture.Color);
    }
}
