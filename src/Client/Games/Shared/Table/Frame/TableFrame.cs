using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What frames every table: its name and rules, and the buttons that features have entered.</summary>
static class TableFrame
{
    const float RoomyTile = 140,
        SmallIcon = 44,
        BesideWord = 6,
        SmallestWord = 20;

    public static SceneObject Build(TableLayout places)
    {
        var (start, end) = (
            Corner("Menu", places.Menu, places.IsWide, atEnd: false),
            Corner("Talk", places.Talk, places.IsWide, atEnd: true)
        );
        var menu = new BurgerGameListMenu();
        menu.list = TableMenu.Build(places, TableButtonAttribute.CreateAll(ButtonGroup.Menu), menu.List);
        var turn = new IconButton("Turn", "turn") { Object = { ActiveSelf = false } };
        Fill(start, [menu]);
        // There is room for two: tables that can be turned show no watchers here.
        var beside = TableButtonAttribute.CreateAll(ButtonGroup.Info).ToLookup(entry => entry is GameWatchersController);
        Fill(places.IsWide ? start : end, beside[false]);
        start.Children.Add(turn);
        Fill(end, TableButtonAttribute.CreateAll(ButtonGroup.Talk));
        var frame = new SceneObject("Frame")
        {
            Transform = { Size = places.Screen },
            Components =
            {
                new ToggleGameScene { switchButton = turn.Button },
                new MissedGame(),
                new VotingTip(),
            },
            Children = { GameUIController.Build(places), start, end, VoiceControls.Build(places), menu.list },
        };
        if (places.IsWide)
        {
            // What is to be read of the table has a button of its own.
            var entries = TableButtonAttribute
                .CreateAll(ButtonGroup.Game, ButtonGroup.MoreActions)
                .Where(entry => entry is not (GameInfoButton or WatchersAction))
                .ToLookup(entry => entry.IsOftenUsed && TableLayout.FillsWindow);
            Fill(end, entries[true]);
            var dots = new ThreeDotsGameButton { list = MenuList.Tiles("Buttons", places.Buttons, entries[false]) };
            Fill(end, [dots, .. beside[true]]);
            frame.Children.Add(Hang(dots.list, places.Buttons, from: new(1, 1), pivot: new(1, 1)));
            return frame;
        }
        Fill(start, beside[true]);
        var more = new ActionsPanel { list = MenuList.Rows("MoreActions", TableButtonAttribute.CreateAll(ButtonGroup.MoreActions)) };
        frame.Children.Add(GameRow(places, more));
        frame.Children.Add(AboveHand(places.AboveHand));
        frame.Children.Add(Hang(more.list, places.Buttons, from: new(1, 1), pivot: new(1, 0)));
        return frame;
    }

    /// <summary>A button of the game, with its word. All are alike, however long their words are.</summary>
    public static Tile Tile(TableButton entry, float height)
    {
        var (icon, spacing) = height < RoomyTile ? (SmallIcon, 0) : (Theme.IconSize.Large, 12);
        return new Tile(entry.GetType().Name, entry.Icon)
        {
            Term = entry.Term,
            Height = height,
            Width = 0,
            IconSize = icon,
            Spacing = spacing,
            Padding = new(BesideWord, 0),
            ShrinksTo = SmallestWord,
        };
    }

    /// <summary>Beside the title, or below each other where the table lies wide.</summary>
    static SceneObject Corner(string name, Area place, bool isColumn, bool atEnd)
    {
        LinearGroup group = isColumn
            ? new VerticalGroup { Alignment = Alignment.UpperCenter }
            : new HorizontalGroup { Alignment = atEnd ? Alignment.MiddleRight : Alignment.MiddleLeft };
        group.Spacing = Theme.Space.BetweenTargets;
        var corner = new SceneObject(name)
        {
            Components =
            {
                group,
                new ReadingOrder(),
                new TableButtons(),
                new TableLight { StaysLit = isColumn },
            },
        };
        if (isColumn)
        {
            corner.Components.Add(new Canvas { SortingLayer = SortingLayer.InGameLightbox, SortingOrder = 1 });
            corner.Components.Add(new RayTester());
        }
        place.ApplyTo(corner.Transform);
        return corner;
    }

    static void Fill(SceneObject corner, IEnumerable<TableButton> entries)
    {
        foreach (var entry in entries)
            entry.StandOn(corner, new IconButton(entry.GetType().Name, entry.Icon));
    }

    static SceneObject GameRow(TableLayout places, ActionsPanel more)
    {
        var row = new Row("Buttons", Theme.Space.BetweenTargets)
        {
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Components =
            {
                new TableButtons
                {
                    AreForPlay = true,
                    Fewest = 3,
                    Most = 4,
                },
                new Canvas { SortingLayer = SortingLayer.InGameLightbox, SortingOrder = 1 },
                new RayTester(),
                new TableLight { StaysLit = true },
            },
        };
        places.Buttons.ApplyTo(row.Transform);
        foreach (var entry in TableButtonAttribute.CreateAll(ButtonGroup.Game).Append(more))
            entry.StandOn(row, Tile(entry, places.Buttons.Height));
        return row;
    }

    static SceneObject AboveHand(Area place)
    {
        var corner = new SceneObject("AboveHand")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                new TableButtons { AreForPlay = true },
            },
        };
        place.ApplyTo(corner.Transform);
        foreach (var entry in TableButtonAttribute.CreateAll(ButtonGroup.AboveHand))
            entry.StandOn(corner, new IconButton(entry.GetType().Name, entry.Icon) { Surface = Theme.Panel, Radius = Corners.Pill });
        return corner;
    }

    /// <summary>Hangs a list from a point of the area that its button stands in.</summary>
    /// <param name="from">From 0 to 1 in reading direction, and upwards.</param>
    /// <param name="pivot">The point of the list that lies there, counted alike.</param>
    static SceneObject Hang(SceneObject list, Area place, Vector2 from, Vector2 pivot)
    {
        var reading = new Vector2(TableLayout.AfterReading, 1);
        list.Transform.Pivot = new Vector2(0.5f) + reading * (pivot - new Vector2(0.5f));
        list.Transform.AnchoredPosition =
            place.Middle + reading * ((from - new Vector2(0.5f)) * place.Size + (from - pivot) * Theme.Space.BetweenTargets);
        return list;
    }
}
