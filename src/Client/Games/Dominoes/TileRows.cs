/*
 * Holds two rows for the tiles in hand and sets their size and position by the number of tiles. Up
 * to ten lie in the first row at full size. Beyond that both rows shrink and move apart, and
 * RowOfNext sends further tiles to the second. The owner calls Arrange with the new count before
 * it adds tiles, and puts each tile under the row that RowOfNext names.
 */
namespace Quorzel.Games.Dominoes;

/// <summary>Where the player's own tiles lie: in one row, or many of them in two rows of smaller ones.</summary>
public sealed class TileRows
{
    const int MostInRow = 10;
    /// <summary>
    /// TileWidth is in world units, MiddleGap in units of the layout.
    /// </summary>
    const float TileWidth = 122 / TableLayout.UnitsInWorld,
        MiddleGap = 18;

    readonly PlayableElementsController[] rows = [Row(), Row()];

    /// <summary>Of two rows, to one.</summary>
    static float Small => TableLayout.Between(0.54f, 0.68f);

    public TileRows()
    {
        Objects =
        [
            .. rows.Select(
                static (row, i) =>
                    new SceneObject($"Hand{i}")
                    {
                        Components =
                        {
                            new SortingGroup { SortingLayer = SortingLayer.InGame, SortingOrder = 10 },
                            row,
                        },
                    }
            ),
        ];
        // Gives the rows their scale and position before the first tile arrives.
        Arrange(0);
    }

    public SceneObject[] Objects { get; }

    /// <summary>Takes tiles that are carried out of their row.</summary>
    public Transform Table
    {
        set
        {
            foreach (var row in rows)
                row.parentOfDisconnectedElement = value;
        }
    }

    /// <param name="held">How many tiles there are already.</param>
    public SceneObject RowOfNext(int held) => Objects[held < MostInRow ? 0 : 1];

    public void Arrange(int count)
    {
        var isSplit = count > MostInRow;
        for (var i = 0; i < rows.Length; i++)
        {
            var size = TileWidth * (isSplit ? Small : 1);
            Objects[i].Transform.LocalScale = new(size, size, 1);
            // Half the distance between the middles of the rows: a tile's length, taken as twice
            // its width, plus the gap. At a scale of 0.54 that is (122 * 0.54 * 2 + 18) / 2 =
            // 74.88.
            var apart = (TileWidth * Small * TableLayout.UnitsInWorld * 2 + MiddleGap) / 2;
            Objects[i].Transform.LocalPosition = CardTable.At(
                TableLayout.Current.Hand.Area.Middle
                    + new System.Numerics.Vector2(
                        0,
                        !isSplit ? 0
                            : i == 0 ? apart
                            : -apart
                    )
            );
        }
        // While split, tiles stay in the row they are in, even if the first one empties.
        if (isSplit)
            return;
        // Back at ten or fewer, the second row joins the first. The copy is needed because
        // SetParent changes the list of children.
        foreach (var tile in Objects[1].Children.ToArray())
            tile.SetParent(Objects[0]);
    }

    public void Enable(bool isEnabled)
    {
        foreach (var row in rows)
        {
            if (isEnabled)
                row.EnableController();
            else
                row.DisableController();
        }
    }

    static PlayableElementsController Row() =>
        new()
        {
            preferredSpacing = 0.16f,
            horizontalPadding = 0.4f,
            siblingIndexBasedStacking = false,
        };
}
