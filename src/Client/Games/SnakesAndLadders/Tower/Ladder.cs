using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>A ladder, a piece for each place of the grid. Nobody climbs it while it is frozen.</summary>
sealed class Ladder : PlatformType
{
    const float Shortened = 0.4f;

    static readonly string[] pictures = ["ladder-wood", "ladder-rope", "ladder-brass"];

    public required string picture { get; init; }

    public required SpriteRenderer[] pieces { get; init; }

    public required ParticleEmitter[] frost { get; init; }

    public static SceneObject Build(Platforms platforms, Property property, Random random)
    {
        var (from, to) = (platforms[property.FromPlatform], platforms[property.ToPlatform]);
        var count = Blocks.GridRowOf(property.ToPlatform) - Blocks.GridRowOf(property.FromPlatform);
        var picture = pictures[random.Next(pictures.Length)];
        SpriteRenderer[] pieces = [.. Enumerable.Range(0, count).Select(_ => TowerPicture.Of(picture, TowerOrder.Ladder))];
        ParticleEmitter[] frost =
        [
            .. Enumerable.Range(0, count / Blocks.GridRows).Select(_ => PowerUpEffects.Stars(new(0xFFD8F4FF), reach: 1)),
        ];
        var item = new SceneObject("Ladder")
        {
            Components =
            {
                new Ladder
                {
                    picture = picture,
                    pieces = pieces,
                    frost = frost,
                },
            },
        };
        // A raised foot leaves less to climb.
        var step = (count * Platforms.BlockSize - (from.isHeighted && !to.isHeighted ? Shortened : 0)) / count;
        for (var piece = 0; piece < count; piece++)
        {
            pieces[piece].Size = new(Platforms.BlockSize, step);
            item.Children.Add(
                new SceneObject("Piece")
                {
                    Transform = { AnchoredPosition = new(0, (piece + 0.5f) * step - 0.5f * Platforms.BlockSize) },
                    Components = { pieces[piece] },
                }
            );
        }
        for (var place = 0; place < frost.Length; place++)
            item.Children.Add(
                new SceneObject("Frost")
                {
                    Transform = { AnchoredPosition = new(0, (1 + Blocks.GridRows * place) * Platforms.BlockSize) },
                    Components = { frost[place] },
                }
            );
        return item;
    }

    public void EnableFreezeLadderPowerUp(bool enable, bool animate)
    {
        foreach (var piece in pieces)
            piece.Sprite = TowerPicture.Load(enable ? picture + "-frozen" : picture);
        if (!enable || !animate)
            return;
        foreach (var place in frost)
            place.Play();
    }

    public override void OnPlayerMoving(Player pawn) => pawn.Animation.ChangeLayer(TowerOrder.Ladder + 1);

    public override void OnPlayerStanding(Player pawn)
    {
        pawn.Animation.ChangeLayer(TowerOrder.Ladder + 1);
        var isFrozen = IsPowerUpActivated(PowerUpKind.FreezeLadders);
        if (isFrozen)
            pawn.Animation.ClimbFail();
        Sounds.PlaySFX(isFrozen ? "ladder_climb_fail" : "ladder_climb");
    }

    public override void OnPlayerLeaving(Player pawn) => pawn.Animation.TurnLayer();
}
