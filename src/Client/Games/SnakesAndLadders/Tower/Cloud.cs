using SkiaSharp;

namespace Quorzel.Tower;

/// <summary>Sends clouds over the sky, one after another until there are five.</summary>
sealed class CloudGenerator : Component
{
    const int Most = 5;
    const double Between = 20;

    int countOfClouds;

    protected override void WhenStarted() => Generate();

    void Generate()
    {
        Object.Children.Add(Cloud.Build($"cloud-{countOfClouds % 3 + 1}"));
        if (++countOfClouds < Most)
            CallLater(Generate, Between);
    }
}

/// <summary>Drifts to the left, near or far, and comes again at another height.</summary>
sealed class Cloud : Component
{
    const float RightEdge = 8,
        Lowest = -5,
        HeightStep = 2;
    const int Heights = 7;

    readonly Random random = Randomness.Generator();
    readonly List<int> lastIndexes = [];
    float speed;

    public required SpriteRenderer spriteRenderer { get; init; }

    public static SceneObject Build(string picture)
    {
        var cloud = TowerPicture.Of(picture, TowerOrder.FarCloud);
        return new SceneObject("Cloud")
        {
            Components =
            {
                cloud,
                new Cloud { spriteRenderer = cloud },
            },
        };
    }

    protected override void WhenCreated() => Set();

    protected override void FixedStep()
    {
        Transform.AnchoredPosition -= new System.Numerics.Vector2(speed * Time.Delta, 0);
        if (Transform.AnchoredPosition.X < -RightEdge)
            Set();
    }

    void Set()
    {
        if (lastIndexes.Count == Heights)
            lastIndexes.Clear();
        int index;
        do index = random.Next(Heights);
        while (lastIndexes.Contains(index));
        lastIndexes.Add(index);
        Transform.AnchoredPosition = new(RightEdge, Lowest + index * HeightStep);

        var isNear = random.Next(2) == 0;
        speed = isNear ? random.Between(0.5f, 0.7f) : random.Between(0.05f, 0.25f);
        Transform.LocalScale = new(isNear ? random.Between(0.9f, 1.2f) : random.Between(0.3f, 0.55f));
        spriteRenderer.SortingOrder = isNear ? TowerOrder.NearCloud : TowerOrder.FarCloud;
        // Most of those far away are as bright as they can be.
        var alpha = isNear ? random.Between(0.35f, 0.5f) : MathF.Min(1, random.Between(0.6f, 8.5f));
        spriteRenderer.Color = SKColors.White.WithAlpha((byte)(alpha * byte.MaxValue));
    }
}
