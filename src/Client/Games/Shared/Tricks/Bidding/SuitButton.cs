using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A suit on paper, to be chosen as trump; or the sun, for none.</summary>
sealed class SuitButton : GenericButton
{
    /// <param name="suit">As the state counts them.</param>
    public SuitButton(int suit, float pictureSize) : base("Suit" + suit.ToString(CultureInfo.InvariantCulture))
    {
        Surface = SuitButtons.Paper;
        Padding = default;
        IconSize = pictureSize;
        Picture.Object.ActiveSelf = true;
        HandPictures.Show(Picture.Image, suit.ToString(CultureInfo.InvariantCulture));
    }
}
