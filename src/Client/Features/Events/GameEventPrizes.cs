using Utilities.Patterns;

namespace Quorzel;

/// <summary>The prize of a level, which the player may take.</summary>
public sealed class GameEventPrizes : Singleton<GameEventPrizes>
{
    /// <summary>The prize could not be had: the button works again.</summary>
    public void PressButtonAgain() { }
}
