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

        /// <summary>Out cubic, turned by up to <see cref="PlayedCardTurn"/> degrees.</summary>
        public const float PlayCard = .25f,
            PlayedCardTurn = 8;

        /// <summary>In-out cubic, after the trick has lain for <see cref="TrickRests"/>.</summary>
        public const float CollectTrick = .35f,
            TrickRests = .7f;

        /// <summary>Out back.</summary>
        public const float RefuseCard = .26f;

        /// <summary>Out back from <see cref="PopupFrom"/> of the size.</summary>
        public const float PopupIn = .4f,
            PopupFrom = .9f;

        /// <summary>In expo, for popups that slide; the others go at once.</summary>
        public const float PopupSlidesOut = .1f;

        /// <summary>Out cubic, in reading direction.</summary>
        public const float ScreenChange = .2f;

        /// <summary>The turn ring pulses for as long before it is empty.</summary>
        public const float TurnEnds = 5;

        /// <summary>What replaces every movement when the player wants few of them.</summary>
        public const float ReducedFade = .12f;
    }
}
