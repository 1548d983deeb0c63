/*
 * Builds one numbered block, puts it in its grid place and answers where a pawn stands on it. The
 * place is worked out from the block's number, plus a height that SetHeight may add. The number
 * label is not a child of the block, so whatever moves the block must also call PlaceNumber.
 * AddType ties an obstacle to the block and adapts its look or its standing height.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>A numbered block.</summary>
sealed class Platform : Component
{
    const float NumberAbove = 9,
        BouncerHeight = 0.25f;

    /// <summary>
    /// The offset raises the whole block, the lift only the spot where pawns stand: on a bouncer
    /// that is 1.14 + 0.25 = 1.39 above the block's position.
    /// </summary>
    float offset,
        lift;

    public required int platformNumber { get; init; }

    /// <summary>Whether it is the last one, from which a balloon rises.</summary>
    public required bool IsLast { get; init; }

    /// <summary>Creatures hide its picture and its number, which is drawn with all others.</summary>
    public required SceneObject face { get; init; }
    public required SceneObject text { get; init; }

    public PlatformType? platformType { get; private set; }

    public bool isHeighted => offset > 0;

    /// <summary>Where pawns stand.</summary>
    public Vector2 MovementPosition =>
        Transform.AnchoredPosition + new Vector2(0, (IsLast && platformNumber == Blocks.Usual ? 0.5f : 1) * Platforms.BlockSize + lift);

    public static SceneObject Build(int number, string picture, bool isLast)
    {
        var face = new SceneObject("Face") { ActiveSelf = !isLast, Components = { TowerPicture.Of(picture, TowerOrder.Block) } };
        var text = new Words("Number", Theme.Title1.Label(Theme.Ink, number.ToString(CultureInfo.InvariantCulture)))
        {
            Object = { ActiveSelf = !isLast },
            Transform = { Size = new(114), LocalScale = new(1 / Sprite.UsualPixelsPerUnit) },
        };
        return new SceneObject($"platform_{number}")
        {
            Transform = { AnchoredPosition = Platforms.GetPosition(Blocks.GridRowOf(number), Blocks.ColumnOf(number)) },
            Components =
            {
                new Platform
                {
                    platformNumber = number,
                    IsLast = isLast,
                    face = face,
                    text = text,
                },
            },
            Children = { face },
        };
    }

    /// <summary>
    /// Counts from the grid place and not from the present position, so two calls with 0.5 leave
    /// the block at 0.5, not at 1.
    /// </summary>
    public void SetHeight(float height)
    {
        offset = height;
        Transform.AnchoredPosition =
            Platforms.GetPosition(Blocks.GridRowOf(platformNumber), Blocks.ColumnOf(platformNumber)) + new Vector2(0, height);
        PlaceNumber();
    }

    /// <summary>
    /// Hands the block's number to the obstacle, which Snake and Trap compare with the end of a
    /// walk.
    /// </summary>
    public void AddType(PlatformType obstacle)
    {
        (platformType, obstacle.platform) = (obstacle, platformNumber);
        if (obstacle is Bouncer)
            lift = BouncerHeight;
        else if (obstacle is Snake or Trap or LootBox)
        {
            face.SetActive(false);
            // Hiding the face does not hide the label, which hangs under another parent.
            text.SetActive(false);
        }
    }

    protected override void WhenCreated() => PlaceNumber();

    void PlaceNumber() =>
        text.Transform.AnchoredPosition = Transform.AnchoredPosition + new Vector2(0, NumberAbove / Sprite.UsualPixelsPerUnit);
}
