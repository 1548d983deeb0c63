using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A suit on paper, to be chosen as trump; or the sun, for none.</summary>
sealed class SuitButton : GenericButton
{
    readonly int suit;

    /// <param name="suit">As the state counts them.</param>
    public SuitButton(int suit, float pictureSize)
        : base("Suit" + suit.ToString(CultureInfo.InvariantCulture))
    {
        this.suit = suit;
        Surface = SuitButtons.Paper;
        Padding = default;
        IconSize = pictureSize;
        Picture.Object.ActiveSelf = true;
        KeepInk();
    }

    /// <summary>Another surface has another ink, but a suit has its own.</summary>
    public void KeepInk() => HandPictures.Show(Picture.Image, suit.ToString(CultureInfo.InvariantCulture));
}
