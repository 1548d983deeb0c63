/*
 * Lays out snake bodies and passes the pawns on to the heads. GetPositions does two jobs in one
 * walk over the grid: it adds the body pieces to the parent and collects the points along which an
 * eaten pawn travels. The heads given to Add are used afterwards by HandleAnimations and
 * HandleMusic.
 */
using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The snakes of the tower: their bodies, and what they make of the pawns.</summary>
sealed class Snakes
{
    readonly List<Snake> list = [];

    /// <param name="parent">For the pieces of its body.</param>
    /// <returns>The way of whoever is eaten.</returns>
    public static List<Vector2> GetPositions(Platforms platforms, int from, int to, SceneObject parent, Random random)
    {
        // The head must be at least two rows above the tail in the same column, and three
        // otherwise, or the loop below does not reach the tail piece and the last point.
        var (head, column) = (Blocks.GridRowOf(from), Blocks.ColumnOf(from));
        var (tail, end) = (Blocks.GridRowOf(to), Blocks.ColumnOf(to));
        // Positions are taken as they are now, so heights and obstacle types belong on the blocks
        // beforehand; later changes do not move the way.
        List<Vector2> points = [platforms.GetMovementPosition(from), Platforms.GetPosition(head, column)];
        var isLeft = column == end ? random.Next(2) == 0 : end < column;
        var (side, half) = (isLeft ? "Left" : "Right", Platforms.BlockSize / 2);
        var bend = isLeft ? -half : half;
        // The body first crosses the row below the head, then goes down the tail's column. From
        // row 6, column 2 to row 2, column 4, it fills columns 2 to 4 of row 5, then rows 4 and 3.
        if (column != end)
        {
            // Ends only by the break; since the columns differ, each step of 1 or -1 brings it
            // closer to the end.
            for (var at = column; ; at += Math.Sign(end - column))
            {
                Render(
                    at == column ? "SnakeMedVer" + side
                        : at == end ? "SnakeMedHor" + side
                        : "SnakeBodyHorMed",
                    head - 1,
                    at
                );
                points.Add(Platforms.GetPosition(head - 1, at));
                if (at == end)
                    break;
            }
            points.Add(points[^1] + new Vector2(bend, -half));
        }
        // Starts a row lower after a crossing, as that row already has its pieces.
        for (var row = column == end ? head - 1 : head - 2; row > tail; row--)
        {
            var place = Platforms.GetPosition(row, end);
            if (row == tail + 1)
            {
                Render("SnakeTail" + side, row, end);
                points.Add(platforms.GetMovementPosition(to));
            }
            else if (row == head - 1)
            {
                Render("SnakeMedDown" + side, row, end);
                points.AddRange([place, place + new Vector2(bend, -half)]);
            }
            else
            {
                Render("SnakeVer" + side, row, end);
                points.Add(place + new Vector2(bend, column == end ? -half : half));
            }
        }
        return points;

        void Render(string piece, int row, int at) =>
            parent.Children.Add(
                new SceneObject("Snake")
                {
                    Transform = { AnchoredPosition = Platforms.GetPosition(row, at) },
                    Components = { TowerPicture.Of(piece, TowerOrder.Body) },
                }
            );
    }

    public void Add(Snake snake) => list.Add(snake);

    public void HandleAnimations(IReadOnlyList<Player> pawns)
    {
        foreach (var snake in list)
            snake.HandleAnimation(pawns);
    }

    /// <summary>The music is tense while a snake lies in wait for the player.</summary>
    public void HandleMusic(IReadOnlyList<Player> pawns)
    {
        // Expects the pawns in the order of player indices. Someone who only watches has no pawn
        // to look up, so the music is left alone.
        if (GameStore.IAmPlaying())
            GameController.Instance.Sounds.SetMusic(isTense: list.Exists(snake => snake.IsAlerated(pawns[GameStore.GetMyIndex()])));
    }
}
