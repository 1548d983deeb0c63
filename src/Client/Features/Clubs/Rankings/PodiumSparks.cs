/*
 * Drops 24 small pictures, spread evenly over the width of the stage, that fade as they fall and
 * are destroyed at the end; their numbers come from the index, not from chance.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Falls once over a podium that is revealed for the first time.</summary>
static class PodiumSparks
{
    const int Count = 24;
    const float Size = 40,
        FallsFrom = 700,
        FallsBy = 460;
    const double Time = 0.9;

    static readonly string[] shapes = ["spark-star", "spark-leaf", "spark-diamond"];

    public static void Fall(SceneObject stage)
    {
        for (var i = 0; i < Count; i++)
        {
            // Shape and size both repeat after three, so the star is 24 in size, the leaf 32 and
            // the diamond 40.
            var spark = new Artwork("Clubs/Podium/" + shapes[i % shapes.Length], Size * (0.6f + i % 3 * 0.2f), name: "Spark")
            {
                Transform =
                {
                    AnchorMin = new(0, 0),
                    AnchorMax = new(0, 0),
                    AnchoredPosition = new((i + 0.5f) * stage.Transform.Size.X / Count, FallsFrom + i * 53 % 90),
                    Angle = i * 37,
                },
            };
            stage.Children.Add(spark);
            spark.Transform.AnchoredMoveYTo(FallsFrom - FallsBy - i * 29 % 200, Time).Ease(Ease.OutQuad).OnComplete(spark.Object.Destroy);
            spark.Object.Get<Image>()!.FadeTo(0, Time).Ease(Ease.InQuad);
        }
    }
}
