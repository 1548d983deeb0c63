using Utilities.Patterns;

namespace Quorzel;

/// <summary>The screen of one event.</summary>
public sealed class InEventRenderer : Singleton<InEventRenderer>
{
    /// <summary>The player is in.</summary>
    public void DisableInitJoining() { }

    public void RenderCompleteLevelWithPrize() { }

    public void RefillHearts() { }

    public void RetakeChallenge() { }
}
