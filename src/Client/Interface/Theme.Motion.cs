namespace Quorzel.Interface;

static partial class Theme
{
    /// <summary>How long things take, in seconds.</summary>
    public static class Motion
    {
        public const float Press = .08f,
            Release = .12f;

        /// <summary>In-out sine; the next card follows after <see cref="BetweenDeals"/>.</summary>
        public const float DealCard = .4f,
            BetweenDeals = .066f;

        /// <summary>Before the winner takes it.</summary>
        public const float TrickRests = .7f;

        /// <summary>Out back from <see cref="PopupFrom"/> of the size.</summary>
        public const float PopupIn = .4f,
            PopupFrom = .9f;

        /// <summary>In expo, for popups that slide; the others go at once.</summary>
        public const float PopupSlidesOut = .1f;

        /// <summary>Out cubic, in reading direction.</summary>
        public const float ScreenChange = .2f;

        /// <summary>The turn ring pulses for as long before it is empty.</summary>
        public const float TurnEnds = 5;
    }
}
