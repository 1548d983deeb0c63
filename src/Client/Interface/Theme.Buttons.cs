/*
 * Defines the looks of buttons as ready-made surfaces. Most come from Face, which derives the
 * second colour from the first and adds the same rim and shadow; Outline and Play are put together
 * by hand.
 */
using SkiaSharp;

namespace Quorzel.Interface;

static partial class Theme
{
    public static class Buttons
    {
        public static readonly Surface Green = Face(0xFF1B7352),
            Yellow = Face(0xFF8A5F10),
            Blue = Face(0xFF2A6494),
            Grey = Face(0xFF526769),
            Red = Face(0xFFAE2840),
            SolidGrey = Face(0xFF2F494B),
            Purple = Face(0xFF6E4C98);

        /// <summary>No face of its own: see <see cref="Palette.OutlineFace"/>.</summary>
        public static readonly Surface Outline = new(SKColors.Transparent, SKColors.Transparent, Ivory) { Rim = Brass, RimWidth = 3 };

        /// <summary>The one call to action of a screen.</summary>
        public static readonly Surface Play = new(Brass, new(0xFFC8903A), Ink)
        {
            Rim = Gloss,
            RimWidth = 2,
            Shadow = Rest,
        };

        /// <summary>
        /// Computed on each use, because static fields are set in the order they are written: as a
        /// field down here it would still be empty when Green and the others read it.
        /// </summary>
        static SKColor Gloss => SKColors.White.WithAlpha(41);

        static Surface Face(uint colour)
        {
            var top = new SKColor(colour);
            return new(top, Darker(top), Ivory)
            {
                Rim = Gloss,
                RimWidth = 2,
                Shadow = Rest,
            };
        }

        /// <summary>
        /// Takes a fifth off each channel and drops the fraction, so 27 becomes 21 and 82 becomes
        /// 65. The result is opaque, whatever the alpha of c.
        /// </summary>
        static SKColor Darker(SKColor c) => new((byte)(c.Red * .8f), (byte)(c.Green * .8f), (byte)(c.Blue * .8f));
    }
}
