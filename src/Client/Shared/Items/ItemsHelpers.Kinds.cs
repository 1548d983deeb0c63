/*
 * Sorts items by the text in applies_on, which is compared exactly, case included. CanActivate
 * turns down the kind "both" and whatever ContainsInfo accepts, so a kind added to infoItems also
 * stops being one that can be worn or switched on. An item whose kind is null or not listed here
 * fails both tests and therefore counts as one that can be activated.
 */
using Quorzel.Models;

namespace Quorzel;

public static partial class ItemsHelpers
{
    /// <summary>What a name is written on, which decides its colour.</summary>
    public const int DARK_BACKGROUND = 0,
        LIGHT_BACKGROUND = 1,
        TIMEOUT_BACKGROUND = 2,
        WHITE_BACKGROUND = 3;

    /// <summary>Tickets, which have something to tell instead.</summary>
    static readonly string[] infoItems = [AppliesOn.ClubEvent, AppliesOn.VoiceChat, AppliesOn.Competition];

    /// <summary>Whether the player can wear or switch on such an item.</summary>
    public static bool CanActivate(Item item) => item.applies_on != AppliesOn.Both && !ContainsInfo(item);

    /// <summary>
    /// Looks the kind up in infoItems: "voice_chat" gives true, "emote" and null give false. True
    /// does not promise an entry in INFO_CALLBACKS, since "competition" passes here but has none
    /// there.
    /// </summary>
    public static bool ContainsInfo(Item item) => infoItems.Contains(item.applies_on);

    /// <summary>The kinds of items, as the server names them.</summary>
    public static class AppliesOn
    {
        /// <summary>
        /// Item tests applies_on against literals such as "emote" and "loot_box", so a value
        /// changed here has to change there too.
        /// </summary>
        public const string Emote = "emote";
        public const string CardBack = "card_back";
        public const string ProfileCover = "profile_cover";
        public const string Tokens = "tokens";
        public const string SilverTokens = "silver_tokens";
        public const string GameTable = "game_table";
        public const string FontColor = "font_color";
        public const string SeatSpecial = "seat_special";
        public const string SeatName = "seat_name";
        public const string SeatColor = "seat_color";
        public const string SeatWhite = "seat_white";
        public const string SeatBlack = "seat_black";
        public const string Xps = "xps";
        public const string Gift = "gift";
        public const string PoolCue = "pool_cue";
        public const string Kobraflip = "kobra_flip";
        public const string Username = "username";
        public const string Avatar = "avatar";
        public const string Competition = "competition";
        public const string ZadezuzaTable = "zadezuza_table";
        public const string Collectable = "collectable";
        public const string LootBox = "loot_box";
        public const string ClubEvent = "club_event";
        public const string Both = "both";
        public const string SpecialMoment = "special_moment";
        public const string PartyPaidFeature = "party_paid_feature";
        public const string VoiceChat = "voice_chat";
    }

    /// <summary>The families that items are shown by.</summary>
    public static class ItemType
    {
        /// <summary>
        /// The value is the identifier itself, so renaming a member changes the string. Case keeps
        /// this "Emote" from equalling the "emote" of AppliesOn.
        /// </summary>
        public const string Emote = nameof(Emote);
        public const string VIP = nameof(VIP);
        public const string Badge = nameof(Badge);
        public const string Color = nameof(Color);
        public const string Table = nameof(Table);
        public const string XPBooster = nameof(XPBooster);
        public const string Gift = nameof(Gift);
    }
}
