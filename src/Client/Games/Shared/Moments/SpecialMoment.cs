using Quorzel.Games.Cards;
using Quorzel.Models;

namespace Quorzel.Games.SpecialMoments;

/// <summary>A card that was played with an effect, as the server tells the table.</summary>
public sealed class SpecialMoment
{
    /// <summary>The card's object. None is announced at the table itself.</summary>
    public int? card_id;
    public MiniItem? moment_item;
    public int player_index;
}

/// <summary>A card that the player may play with a moment of that type now.</summary>
public sealed class SpecialMomentTrigger
{
    public string type = "";
    public CardInfo? card;
}
