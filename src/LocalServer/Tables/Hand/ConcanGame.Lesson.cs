using Quorzel.LocalServer.Tables.Melds;

namespace Quorzel.LocalServer.Tables.Hand;

sealed partial class ConcanGame
{
    /// <summary>Three kings, and a long run of hearts that lacks nothing but its six. The opponent burns that in his third turn.</summary>
    static readonly Lesson concan = new(
        Hands:
        [
            [24, 37, 50, 30, 7, 0, 1, 2, 3, 5, 6, 8, 9, 10],
            [58, 70, 13, 41, 46, 28, 33, 17, 73, 94, 99, 80, 85, 90],
        ],
        Fire: 15,
        Drawn: [96, 43, 87, 101, 68],
        Burnt: [70, 94, 58]
    )
    {
        Starter = Lesson.Opponent,
    };

    protected override Lesson OwnLesson => concan;
}
