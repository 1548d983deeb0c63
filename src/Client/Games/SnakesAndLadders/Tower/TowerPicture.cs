/*
 * Gives the tower's parts their sprites, skeletons and drawing order. The other classes take their
 * pictures from here, so folders and layers are set in one place.
 */
namespace Quorzel.Tower;

/// <summary>What is drawn of the tower, from back to front.</summary>
static class TowerOrder
{
    public const int FarCloud = 1,
        Ground = 2,
        Body = 3,
        Block = 5,
        Number = 6,
        Ladder = 7,
        Obstacle = 10,
        Pawn = 13,
        Basket = 17,
        NearCloud = 20;
}

static class TowerPicture
{
    /// <summary>
    /// The name is relative to the folder that Load adds.
    /// </summary>
    public static SpriteRenderer Of(string name, int order) => new() { Sprite = Load(name), SortingOrder = order };

    public static Sprite? Load(string name) => Resources.Load<Sprite>("SnakesAndLadders/" + name);

    /// <summary>Something that moves by itself.</summary>
    public static (SpriteRenderer Picture, SkeletonPlayer Figure) Figure(string name, string animation, int order, bool loops = true) =>
        (
            new() { SortingOrder = order },
            new()
            {
                Skeleton = Resources.Load<Skeleton>("Skeletons/Tower/" + name),
                FirstAnimation = animation,
                LoopsFirst = loops,
            }
        );
}
