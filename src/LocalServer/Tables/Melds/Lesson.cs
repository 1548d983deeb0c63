namespace Quorzel.LocalServer.Tables.Melds;

/// <summary>A deal that teaches a game to whoever sits first, against one opponent. Cards are named by their values.</summary>
/// <param name="Hands">In the order in which they lie.</param>
/// <param name="Drawn">The top of the deck, the next card first.</param>
/// <param name="Burnt">What the opponent burns, turn after turn. Then he plays as he likes.</param>
sealed record Lesson(int[][] Hands, int Fire, int[] Drawn, int[] Burnt)
{
    public const int Player = 0,
        Opponent = 1;

    public int Starter { get; init; } = Player;
}
