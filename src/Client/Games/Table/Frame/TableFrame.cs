/*
 * Builds a menu corner, a talk corner and a row of game buttons around the table.
 * TableButtonAttribute.CreateAll supplies the entries of each group; Fill turns them into icon
 * buttons and GameRow into tiles. The TableButtons component on each holder then shows the entries
 * that are offered. Whether the table is wide decides which corner takes what.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What frames every table: its name and rules, and the buttons that features have entered.</summary>
static class TableFrame
{
    public static SceneObject Build(TableLayout places)
    {
        var buttons = GameRow(places);
        var (start, end) = (Corner("Menu", places.Menu, places.IsWide, atEnd: false), Corner("Talk", places.Talk, places.IsWide, atEnd: true));
        // It carries no TableButton, so the TableButtons of its corner leaves its visibility
        // alone.
        var turn = new IconButton("Turn", "turn") { Object = { ActiveSelf = false } };
        Fill(start, TableButtonAttribute.CreateAll(ButtonGroup.Menu));
        // The order of these calls is the order on screen. Upright, the info buttons and the turn
        // button come before the talk buttons; on a wide table they follow the menu.
        Fill(places.IsWide ? start : end, TableButtonAttribute.CreateAll(ButtonGroup.Info));
        (places.IsWide ? start : end).Children.Add(turn);
        Fill(end, TableButtonAttribute.CreateAll(ButtonGroup.Talk));
        // A wide table hides the row at first. The button added here holds it as its bar and
        // switches it on and off.
        if (places.IsWide)
        {
            buttons.ActiveSelf = false;
            Fill(end, [new ThreeDotsGameButton { bar = buttons }]);
        }
        return new SceneObject("Frame")
        {
            Transform = { Size = places.Screen },
            Components = { new ToggleGameScene { switchButton = turn.Button } },
            Children = { GameUIController.Build(places), start, end, buttons },
        };
    }

    /// <summary>Beside the title, or below each other where the table lies wide.</summary>
    static SceneObject Corner(string name, Area place, bool isColumn, bool atEnd)
    {
        LinearGroup group = isColumn ? new VerticalGroup { Alignment = Alignment.UpperCenter } : new HorizontalGroup { Alignment = atEnd ? Alignment.MiddleRight : Alignment.MiddleLeft };
        group.Spacing = Theme.Space.BetweenTargets;
        var corner = new SceneObject(name) { Components = { group, new ReadingOrder(), new TableButtons() } };
        place.ApplyTo(corner.Transform);
        return corner;
    }

    static void Fill(SceneObject corner, IEnumerable<TableButton> entries)
    {
        foreach (var entry in entries)
        {
            var button = new IconButton(entry.GetType().Name, entry.Icon);
            // Set before the entry joins the scene object, so that it has its button once it runs
            // there.
            entry.button = button.Button;
            button.Components.Add(entry);
            corner.Children.Add(button);
        }
    }

    /// <summary>
    /// The tiles ask for no width and the group stretches them, so four visible tiles get a quarter
    /// of the row each, less the gaps.
    /// </summary>
    static SceneObject GameRow(TableLayout places)
    {
        var row = new SceneObject("Buttons")
        {
            Components =
            {
                new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true, ExpandsHeight = true },
                new ReadingOrder(),
                new TableButtons { AreForPlay = true },
            },
        };
        places.Buttons.ApplyTo(row.Transform);
        foreach (var entry in TableButtonAttribute.CreateAll(ButtonGroup.Game))
        {
            // All alike, however long their words are.
            var tile = new Tile(entry.GetType().Name, entry.Icon) { Term = entry.Term, Height = places.Buttons.Height, Width = 0, Spacing = 12, Padding = default };
            entry.button = tile.Button;
            tile.Components.Add(entry);
            row.Children.Add(tile);
        }
        return row;
    }
}
