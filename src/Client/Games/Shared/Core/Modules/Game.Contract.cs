namespace Quorzel.Games.Core;

// What the corner says of the contract.
public abstract partial class Game
{
    /// <summary>Its heading.</summary>
    public virtual string ContractTerm => "ingame.bid";

    /// <summary>The trump by its number; empty for none.</summary>
    public virtual string TrumpSuit => SuitAt("hs.tarneeb");

    /// <summary>What stands beside the trump in games without a bidder. Others show the bid.</summary>
    public virtual string? FixedContract => null;

    /// <summary>How many of the promised tricks were taken, where nothing else tells; empty for none.</summary>
    public virtual string ContractProgress => "";

    protected static string SuitAt(string key) => GameStore.Read(key).ToText() is var suit && suit != "-1" ? suit : "";
}
