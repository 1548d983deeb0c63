namespace Quorzel;

/// <summary>A die that shows one side after the other, for as long as it is seen.</summary>
sealed class TumblingDie : Component
{
    const int Sides = 8;
    const double Turn = 0.045;

    readonly Sprite?[] sides = [.. Enumerable.Range(1, Sides).Select(static side => Resources.Load<Sprite>($"Dice/roll-{side}"))];
    SpriteRenderer picture = null!;

    /// <param name="size">That of the die at rest.</param>
    public static SceneObject Build(float size, int order) =>
        new("Tumbling") { Components = { DieFace.Layer("roll-1", size * 1.2f, order), new TumblingDie() } };

    protected override void WhenCreated() => picture = Object.Get<SpriteRenderer>()!;

    protected override void Step() => picture.Sprite = sides[(int)(Time.Game / Turn) % Sides];
}
