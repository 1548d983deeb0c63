/*
 * Builds the blocks row by row with random faces, keeps them in the order of their numbers and
 * turns grid places into positions. Build hangs the blocks under one object and their labels under
 * a shared canvas. Obstacles are registered through AddProperty and looked up by kind and id.
 */
using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The blocks in the order of their numbers, and what lies on them.</summary>
sealed class Platforms : Component
{
    public const float BlockSize = 1.14f;

    const int MiddleColumn = 4,
        FewestFaces = 4;

    static readonly string[] faces = ["block-honey", "block-ivory", "block-rose", "block-sage", "block-sand", "block-sky"];

    readonly List<Property> properties = [];

    public required Platform[] list { get; init; }

    public int Count => list.Length;

    public static SceneObject Build(int count)
    {
        var random = Randomness.Generator();
        // Gathered into an array at once, because the query creates objects and draws random
        // numbers: running it again would give other blocks than those in the list.
        SceneObject[] blocks =
        [
            .. Enumerable
                .Range(1, count)
                .GroupBy(Blocks.RowOf)
                .SelectMany(row =>
                    row.Zip(GetRandomnessSprites(row.Count(), random), (number, picture) =>
                        Platform.Build(number, picture, number == count)
                    )
                ),
        ];
        var item = new SceneObject("Platforms")
        {
            Components = { new Platforms { list = [.. blocks.Select(block => block.Get<Platform>()!)] } },
        };
        // Has no offset of its own, so a block's anchored position also fits its label. Its order
        // of 6 draws the labels over the blocks, which have 5.
        var numbers = new SceneObject("Numbers")
        {
            Components =
            {
                new Canvas { OverridesSorting = true, SortingOrder = TowerOrder.Number },
            },
        };
        foreach (var block in blocks)
        {
            item.Children.Add(block);
            numbers.Children.Add(block.Get<Platform>()!.text);
        }
        item.Children.Add(numbers);
        return item;
    }

    /// <summary>
    /// Column 4 lies at x = 0, so column 0 comes to -4 * 1.14 = -4.56.
    /// </summary>
    public static Vector2 GetPosition(int row, int column) => new Vector2(column - MiddleColumn, row) * BlockSize;

    /// <summary>
    /// Numbers start at 1, so block 1 is list[0]; 0 or a number above Count throws.
    /// </summary>
    public Platform this[int platform] => list[platform - 1];

    public Vector2 GetMovementPosition(int platform) => this[platform].MovementPosition;

    /// <summary>
    /// GetProperty returns the first match, so a second entry with the same kind and id would stay
    /// hidden behind the first.
    /// </summary>
    public void AddProperty(Property property) => properties.Add(property);

    /// <summary>An empty one if there is none.</summary>
    public Property GetProperty(ObstacleKind type, int id) =>
        properties.Find(property => property.Type == type && property.Id == id) ?? new(ObstacleKind.None, 0, 0, 0, []);

    /// <summary>Neighbours differ, and a face comes back only once most others have been seen.</summary>
    static IEnumerable<string> GetRandomnessSprites(int blocks, Random random)
    {
        // The upper bound is exclusive, so the pool is refilled before the fifth or the sixth
        // pick.
        var (pool, refillAfter) = (new List<string>(faces), random.Next(FewestFaces, faces.Length));
        for (var chosen = 0; chosen < blocks; chosen++)
        {
            if (pool.Count == 0 || chosen == refillAfter)
                pool = [.. faces];
            var index = random.Next(pool.Count);
            yield return pool[index];
            pool.RemoveAt(index);
        }
    }
}
