using System.Numerics;

namespace Quorzel;

/// <summary>Marks a square for something that has happened there: a field, and then a frame around it.</summary>
sealed class ChessMark : Component
{
    const double FieldSeconds = 0.4,
        FrameSeconds = 0.3,
        FrameAfter = 0.2;

    public required SpriteRenderer field { get; init; }
    public required SpriteRenderer frame { get; init; }

    /// <param name="picture">Its pictures end in "-fill" and "-frame".</param>
    public static SceneObject Build(string name, string picture, int order)
    {
        var (field, frame) = (ChessBoard.Mark(picture + "-fill", order), ChessBoard.Mark(picture + "-frame", order));
        return new SceneObject(name)
        {
            ActiveSelf = false,
            Components =
            {
                field,
                new ChessMark { field = field, frame = frame },
            },
            Children = { new SceneObject("Frame") { Components = { frame } } },
        };
    }

    public void Show(Vector2 place, double after)
    {
        Hide();
        Transform.LocalPosition = new(place, 0);
        Object.SetActive(true);
        field.FadeTo(1, FieldSeconds).After(after);
        frame.FadeTo(1, FrameSeconds).After(after + FrameAfter);
    }

    public void Hide() => SetAlpha(0);

    public void SetAlpha(byte alpha)
    {
        foreach (var part in new[] { field, frame })
        {
            Tweens.Kill(part);
            part.Color = part.Color.WithAlpha(alpha);
        }
    }
}
