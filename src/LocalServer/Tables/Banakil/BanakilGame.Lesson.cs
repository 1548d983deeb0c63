using Quorzel.LocalServer.Tables.Melds;

namespace Quorzel.LocalServer.Tables.Banakil;

sealed partial class BanakilGame
{
    /// <summary>The ♣2 completes a run of spades as their eight. The opponent burns the real one.</summary>
    static readonly Lesson first = new(
        Hands:
        [
            [39, 30, 17, 18, 33, 5, 46, 10, 23, 28, 41, 8, 35, 21, 49, 3, 43, 37],
            [19, 55, 56, 57, 12, 25, 38, 59, 64, 70, 75, 84, 89, 94, 99, 103, 71, 62],
        ],
        Fire: 44,
        Drawn: [9, 81, 31],
        Burnt: [19]
    );

    protected override Lesson OwnLesson => first;
}
