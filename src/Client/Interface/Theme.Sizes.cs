using SkiaSharp;

namespace Quorzel.Interface;

static partial class Theme
{
    public static readonly Shadow Rest = new(new(0, -8), 20, SKColors.Black.WithAlpha(89)),
        Lifted = new(new(0, -24), 44, SKColors.Black.WithAlpha(115));

    public const float CanvasWidth = 1080,
        CanvasHeight = 2340;
    public const float PopupWidth = 920,
        TablePopupWidth = 592;
    public const float Hairline = 2;

    public static class Space
    {
        /// <summary>Every other distance is a multiple of this.</summary>
        public const float Step = 8;
        public const float ScreenMargin = 40,
            BetweenBlocks = 24,
            Inside = 32,
            InsideWide = 40;
        public const float TouchTarget = 112,
            BetweenTargets = 16;
    }

    public static class Radius
    {
        public const float Button = 28,
            Panel = 36,
            Popup = 48;

        /// <summary>Half the height, whatever that is.</summary>
        public static float Pill(float height) => height / 2;
    }

    public static class ButtonHeight
    {
        public const float Large = 128,
            Medium = 104,
            Small = 88,
            Square = 160;
    }

    public static class IconSize
    {
        public const float Large = 56,
            Medium = 48,
            Small = 40;
    }

    /// <summary>Widths of playing cards; the height follows the picture.</summary>
    public static class CardWidth
    {
        public const float OwnHand = 216,
            Trick = 190,
            Back = 78;

        /// <summary>What stays to be seen of a card that another one covers.</summary>
        public const float Showing = 66;
    }

    public static class States
    {
        public const float PressedScale = .96f,
            DisabledAlpha = .4f,
            VeilAlpha = .5f;
        public const float FocusRing = 4,
            FocusGap = 6;
        public const float ChosenCardRise = 64;
    }
}
