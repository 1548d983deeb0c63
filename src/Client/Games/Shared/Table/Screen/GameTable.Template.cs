using Quorzel.Interface;

namespace Quorzel;

public sealed partial class GameTable
{
    /// <summary>For the templates of games.</summary>
    public static SceneObject Build()
    {
        var places = TableLayout.Current;
        var star = new Artwork("Tables/star", MathF.Min(places.Cloth.Width, places.Cloth.Height) - 2 * AroundStar)
        {
            Object = { ActiveSelf = false },
        };
        var table = new SceneObject("Table")
        {
            Components =
            {
                new Image { TakesRays = false },
                new GameTable { star = star },
                new MobileTelemetryCollector(),
            },
            Children = { star },
        };
        places.Cloth.ApplyTo(table.Transform);
        return table;
    }
}
