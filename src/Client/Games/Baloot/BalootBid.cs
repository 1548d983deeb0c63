using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>One of the things that may be said while a hand is bought.</summary>
sealed class BalootBid : GenericButton
{
    public const float ButtonHeight = 124;

    const float SuitSize = 76;

    static readonly string[] suits = ["hearts", "spades", "diamonds", "clubs"];

    public BalootBid(string bid)
        : base(bid)
    {
        Padding = new(8, 0);
        Height = ButtonHeight;
        if (Array.IndexOf(suits, bid) is >= 0 and var suit)
        {
            Surface = SuitButtons.Paper;
            IconSize = SuitSize;
            Picture.Object.ActiveSelf = true;
            HandPictures.Show(Picture.Image, suit.ToString(CultureInfo.InvariantCulture));
            return;
        }
        var (surface, icon) = bid switch
        {
            "hokm" or "confirm_hokm" => (Theme.Buttons.Green, "trump"),
            "sun" => (Theme.Buttons.Blue, "sun"),
            "tito" => (Theme.Buttons.Yellow, "crown"),
            "ashkal" => (Theme.Buttons.Purple, "to-partner"),
            "double" or "three" or "four" => (Theme.Buttons.Yellow, "double"),
            "qahwa" => (Theme.Buttons.Red, "coffee"),
            "closed" => (Theme.Buttons.Yellow, "lock"),
            "open" => (Theme.Buttons.Yellow, "unlock"),
            _ => (Theme.Buttons.Outline, ""),
        };
        Surface = surface;
        Type = Theme.ButtonM;
        Term = "baloot." + bid;
        if (icon != "")
            Icon = icon;
    }
}
