namespace Quorzel;

/// <summary>Turns from one new game to the next.</summary>
public sealed class NewGamesAnimation : NewGamesScrolling
{
    protected override double Rest => 5;
}
