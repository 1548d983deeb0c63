namespace Quorzel;

public sealed partial class GameTable
{
    /// <summary>For the templates of games.</summary>
    public static SceneObject Build()
    {
        var table = new SceneObject("Table") { Components = { new Image { TakesRays = false }, new GameTable() } };
        TableLayout.Current.Cloth.ApplyTo(table.Transform);
        return table;
    }
}
