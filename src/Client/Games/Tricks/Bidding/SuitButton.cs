using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A suit on paper, to be chosen as trump; or the sun, for none.</summary>
sealed class SuitButton : GenericButton
{
    static readonly Surface paper = new(Theme.CardPaper, Theme.Ink) { Shadow = Theme.Rest };

    /// <param name="suit">As the state counts them.</param>
    public SuitButton(int suit, float pictureSize) : base("Suit" + suit.ToString(CultureInfo.InvariantCulture))
    {
        Surface = paper;
        Padding = default;
        IconSize = pictureSize;
        Picture.Object.ActiveSelf = true;
        HandPictures.Show(Picture.Image, suit.ToString(CultureInfo.InvariantCulture));
    }
}
