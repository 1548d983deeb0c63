using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A kind of piece in a tray, and how many of it have been taken.</summary>
sealed class ChessPawnDead : Component
{
    const float Size = 78,
        CircleSize = 34;
    const byte Faded = 153;

    int count;

    public required bool isMine { get; init; }
    public required Label totalPawns { get; init; }

    /// <summary>Around the number, from the second piece on.</summary>
    public required SceneObject Circle { get; init; }

    public static SceneObject Build(string color, string letter, bool isMine)
    {
        var total = Theme.ButtonS.Label(Theme.Ivory);
        var circle = new SceneObject("Circle")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(20, -20), Size = new(CircleSize) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Words("Count", total) { Transform = { Size = new(CircleSize) } } },
        };
        return new SceneObject(letter)
        {
            Transform = { Size = new(Size), LocalScale = Vector3.Zero },
            Components =
            {
                new Image
                {
                    Sprite = ChessHelpers.PictureOf(color, letter),
                    Color = SKColors.White.WithAlpha(Faded),
                    TakesRays = false,
                },
                new ChessPawnDead
                {
                    isMine = isMine,
                    totalPawns = total,
                    Circle = circle,
                },
            },
            Children = { circle },
        };
    }

    public void AddPawn()
    {
        count++;
        totalPawns.Text = count.ToString(CultureInfo.InvariantCulture);
        Circle.SetActive(count > 1);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>A piece has arrived from the board.</summary>
    public void Land()
    {
        if (this == null)
            return;
        AddPawn();
        var (scale, seconds, loops) = isMine ? (1.4f, 0.2, 2) : (1.2f, 0.1, 4);
        Transform.ScaleTo(scale, seconds).Ease(Ease.Linear).Loop(loops, thereAndBack: true);
    }
}
