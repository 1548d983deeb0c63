namespace Quorzel.Interface;

static class EqualCells
{
    /// <summary>Rows of cells that share the room evenly. The last ones may be missing.</summary>
    public static SceneObject Build(string name, int columns, int rows, IReadOnlyList<SceneObject> cells)
    {
        var all = new Column(name, Theme.Space.BetweenTargets) { Group = { ExpandsWidth = true, ExpandsHeight = true } };
        for (var row = 0; row < rows; row++)
        {
            var line = new Row("Row", Theme.Space.BetweenTargets, Alignment.UpperLeft)
            {
                Group = { ExpandsWidth = true, ExpandsHeight = true },
            };
            for (var column = 0; column < columns; column++)
            {
                var cell = row * columns + column < cells.Count ? cells[row * columns + column] : new("Free");
                var room = cell.GetOrAdd<LayoutElement>();
                (room.MinWidth, room.PreferredWidth, room.FlexibleWidth, room.MinHeight, room.PreferredHeight, room.FlexibleHeight) = (
                    0,
                    0,
                    1,
                    0,
                    0,
                    1
                );
                line.Children.Add(cell);
            }
            all.Children.Add(line);
        }
        return all;
    }
}
