namespace Quorzel.Rules.SnakesAndLadders;

public enum PowerUpKind
{
    /// <summary>The first trades places with the last, the second with the one before the last.</summary>
    SwitchPlayers,

    /// <summary>Its owner chooses how far to go.</summary>
    Progress,

    /// <summary>The others lose what they hold.</summary>
    DestroyPowerUps,

    /// <summary>Snakes, spikes and traps spare its owner.</summary>
    Shield,

    DoubleRollValue,

    /// <summary>The others can't climb.</summary>
    FreezeLadders,

    /// <summary>The others go backwards.</summary>
    Reverse,
}
