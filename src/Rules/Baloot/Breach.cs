namespace Quorzel.Rules.Baloot;

/// <summary>What a player may be accused of where breaking the rules is possible.</summary>
public enum Breach
{
    DidNotFollow,
    DidNotTrump,
    DidNotGoOver,

    /// <summary>Although the stake was raised "closed".</summary>
    LedTrump,
}
