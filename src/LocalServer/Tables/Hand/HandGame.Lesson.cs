using Quorzel.LocalServer.Tables.Melds;

namespace Quorzel.LocalServer.Tables.Hand;

partial class HandGame
{
    /// <summary>
    /// The ♥8 completes a run where it belongs, and the ♣K another one in the second turn. Then the ♦6 fits what the opponent has
    /// laid down, and the ♠J buys the joker there: what he draws must leave it in that run.
    /// </summary>
    static readonly Lesson first = new(
        Hands:
        [
            [6, 30, 4, 5, 22, 33, 15, 46, 0, 28, 42, 17, 48, 49],
            [52, 77, 78, 79, 81, 82, 83, 54, 59, 70, 74, 94, 99, 91],
        ],
        Fire: 1,
        Drawn: [13, 62, 50, 66],
        Burnt: [91]
    );

    protected override Lesson? OwnLesson => Setup.Module == "Handgame" ? first : null;
}
