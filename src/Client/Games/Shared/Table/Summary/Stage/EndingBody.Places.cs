/*
 * Works out where each part of the ending body stands, for upright and for wide screens. Arrange
 * collects the offered panels, lets PlaceUpright or PlaceWide measure and place them, and then
 * shows or hides each panel by what is left in the list. Both layouts measure through a local
 * function that reads their current variables, so each saving of room counts at once in the next
 * check. The fields small and hasLowRows carry those choices to IsTile and PanelHeight, and must
 * be set before heights are taken.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

sealed partial class EndingBody
{
    const float Inset = 40,
        Between = 24,
        BelowStage = 60,
        Smallest = 0.9f,
        Largest = 1.13f,
        LowOthers = 108,
        LowRow = 148,
        LargestStage = 770,
        HomeWidth = 200;

    /// <summary>The rows beside a wide stage are lower where they are many.</summary>
    bool hasLowRows;

    /// <summary>Stands beside a single tile, since there is no room for all.</summary>
    SummaryPanel? small;

    float PanelHeight(bool isTile) =>
        TableLayout.Current.IsWide
            ? hasLowRows
                ? LowRow
                : 180
            : TableLayout.Between(isTile ? 140 : 152, 176);

    /// <summary>Gives all parts their room, and what is left to the stage.</summary>
    void Arrange()
    {
        // The heading comes only with Show, but the panels and Reason can ask for a layout before
        // that.
        if (heading is null)
            return;
        var offered = panels.Where(panel => panel.IsOffered).ToList();
        var isWide = TableLayout.Current.IsWide;
        // Cleared before measuring, since IsTile reads it and would still count the last choice as
        // a tile.
        small = null;
        if (isWide)
            PlaceWide(offered);
        else
            PlaceUpright(offered);
        title.Object.SetActive(isWide);
        foreach (var panel in panels)
        {
            // Only now is it settled which panel is small and which were taken out of the list;
            // those are hidden although they are offered.
            panel.IsSmall = panel == small;
            panel.Show(offered.Contains(panel));
        }
        // Reads the width that PlaceButtons has just set, so it has to come after the placing.
        // Without an active call, home fills the row.
        home.Width = calls.Any(call => call.Object.ActiveSelf) ? HomeWidth : buttons.Transform.Size.X;
        // What is said below the heading moves the players down.
        (content!.Transform.AnchoredPosition, content.Transform.LocalScale) = reason is not null
            ? (new(0, -60), new(0.92f))
            : (Vector2.Zero, Vector3.One);
    }

    /// <summary>Where room is short, all moves closer together, and what still gives way is left out.</summary>
    void PlaceUpright(List<SummaryPanel> offered)
    {
        var size = new Vector2(865, TableLayout.Between(1240, offered.Exists(IsTile) ? 1680 : 1370));
        var room = size.X - 2 * Inset;
        var (call, side) = (TableLayout.Between(144, 160), makeOthers is null ? 0 : TableLayout.Between(168, 204));
        var (gap, below, inset) = (Between, BelowStage, Inset);
        // First saving: gaps, buttons and the others shrink if the players would have to go below
        // their smallest scale.
        if (Stage() < Smallest * StagePlayers.Height)
            (gap, below, inset, call, side) = (16, 50, 32, 128, makeOthers is null ? 0 : LowOthers);
        // Second saving: an odd number of tiles leaves half a row empty, and a panel that shrinks
        // can fill it. With a row of 152, a tile of 140 and gaps of 16, the height falls from 324
        // to 156.
        if (Stage() < Smallest * StagePlayers.Height && offered.Count(IsTile) % 2 == 1)
            small = offered.Find(panel => panel.Shrinks);
        LeaveOut(offered, () => Stage() < Smallest * StagePlayers.Height);

        // No stage is larger than its players fill it.
        size.Y -= MathF.Max(0, Stage() - LargestStage);
        // Measured again, since the body may just have become shorter.
        var (height, scale) = (Stage(), Math.Clamp(Stage() / StagePlayers.Height, Smallest, Largest));
        // The height that the scaled players do not use. With a wreath all of it goes above them,
        // otherwise half.
        var free = height - scale * StagePlayers.Height;
        Place(body.Transform, size, new(0, TableLayout.Between(-22, 14)));
        PlaceStage(
            new(0, (size.Y - height) / 2, size.X, height),
            new(Theme.Radius.Popup, Theme.Radius.Popup, 0, 0),
            new(0, (size.Y - height) / 2 - height / 2, size.X, 4)
        );
        PlacePlayers(new(0, size.Y / 2 - (wreath is null ? free / 2 : free)), scale, new(0, size.Y / 2));
        var top = height + below;
        ShowOthers(new(0, size.Y / 2 - top - side / 2, room, side));
        PlacePanels(offered, 0, size.Y / 2 - top - (side > 0 ? side + gap : 0), room, gap);
        PlaceButtons(new(0, -size.Y / 2 + inset + call / 2, room, call));

        // The stage gets what the others, panels and buttons leave. For example, 1370 high with
        // inset 40, call 160, one row of 176 with its gap of 24 and 60 below the stage gives 910;
        // the limit of 770 then makes the body 140 shorter.
        float Stage() => size.Y - inset - call - (side > 0 ? side + gap : 0) - HeightOf(offered, gap) - below;
    }

    bool IsTile(SummaryPanel panel) => panel.IsTile || panel == small;

    static void LeaveOut(List<SummaryPanel> offered, Func<bool> isFull)
    {
        // Takes from the end of the caller's own list, measuring after each removal. It also stops
        // when no remaining panel gives way, even if room is still short.
        while (isFull() && offered.FindLastIndex(panel => panel.GivesWay) is >= 0 and var least)
            offered.RemoveAt(least);
    }

    /// <summary>The stage lies beside the rest, where reading begins.</summary>
    void PlaceWide(List<SummaryPanel> offered)
    {
        const float width = 800,
            call = 160,
            name = 64,
            scale = 1.06f;
        // The sign of after mirrors the layout: at 1 the stage has its middle at -400 and the rest
        // at 400, in a room of 720.
        var (size, after) = (new Vector2(1600, 980), TableLayout.AfterReading);
        var (room, x) = (size.X - width - 2 * Inset, after * width / 2);
        var middle = -after * (size.X - width) / 2;
        Place(body.Transform, size, Vector2.Zero);
        var (start, end) = after > 0 ? (Theme.Radius.Popup, 0f) : (0f, Theme.Radius.Popup);
        PlaceStage(new(middle, 0, width, size.Y), new(start, end, end, start), new(middle + after * width / 2, 0, 4, size.Y));
        PlacePlayers(new(middle, size.Y / 2 - 211), scale, new(middle, size.Y / 2 - 130));
        Place(title.Transform, new(room, name), new(x, size.Y / 2 - Inset - name / 2));

        // What there is stands in the middle between the name and the call.
        var (top, bottom) = (size.Y / 2 - Inset - name, -size.Y / 2 + Inset + call);
        var (gap, side) = (Between, makeOthers is null ? 0 : 200f);
        // Reset before Free is first called, because PanelHeight reads it.
        hasLowRows = false;
        // With others of 200 and three rows of 180, 676 of height falls short by 136. Low rows of
        // 148, others of 148 and gaps of 16 leave 36, which is enough.
        if (Free() < gap)
            (hasLowRows, gap, side) = (true, 16, MathF.Min(side, LowRow));
        LeaveOut(offered, () => Free() < gap);
        top -= Free() / 2;
        ShowOthers(new(x, top - side / 2, room, side));
        PlacePanels(offered, x, top - (side > 0 ? side + gap : 0), room, gap);
        PlaceButtons(new(x, bottom - call / 2, room, call));

        // Each part is counted with a gap after it; the last one needs none, so one gap is given
        // back.
        float Free() => top - bottom - (side > 0 ? side + gap : 0) - HeightOf(offered, gap) + gap;
    }

    void PlaceStage(Area place, Corners radius, Area line)
    {
        cloth.Radius = radius;
        place.ApplyTo(cloth.Transform);
        line.ApplyTo(edge.Transform);
    }

    /// <param name="top">The middle of the upper edge of what stands on the stage.</param>
    void PlacePlayers(Vector2 top, float scale, Vector2 result)
    {
        (stage.Transform.AnchoredPosition, stage.Transform.LocalScale) = (top, new(scale));
        (heading!.Transform.AnchoredPosition, heading.Transform.LocalScale) = (result, new(MathF.Min(1, scale)));
    }

    void ShowOthers(Area place)
    {
        // Built anew at each layout, since the maker needs the size of the room.
        others.OrNull()?.DestroyNow();
        others = makeOthers?.Invoke(place.Size);
        if (others == null)
            return;
        others.Transform.AnchoredPosition = place.Middle;
        body.Children.Add(others);
    }

    /// <summary>Tiles stand side by side, below what needs all of the width.</summary>
    void PlacePanels(List<SummaryPanel> offered, float x, float top, float room, float gap)
    {
        foreach (var panel in offered.Where(panel => !IsTile(panel)))
        {
            var height = PanelHeight(isTile: false);
            Place(panel.Place.Transform, new(room, height), new(x, top - height / 2));
            top -= height + gap;
        }
        // A tile left alone forms a chunk of one and takes the whole width. In a pair the middles
        // lie half a step to either side of x.
        foreach (var pair in offered.Where(IsTile).Chunk(2))
        {
            var (height, width) = (PanelHeight(isTile: true), (room - (pair.Length - 1) * Theme.Space.BetweenTargets) / pair.Length);
            for (var i = 0; i < pair.Length; i++)
                Place(
                    pair[i].Place.Transform,
                    new(width, height),
                    new(
                        x + TableLayout.AfterReading * (i - (pair.Length - 1) / 2f) * (width + Theme.Space.BetweenTargets),
                        top - height / 2
                    )
                );
            top -= height + gap;
        }
    }

    float HeightOf(List<SummaryPanel> offered, float gap)
    {
        var tiles = offered.Count(IsTile);
        // Has to agree with the rows of PlacePanels: tiles are rounded up to pairs, so three tiles
        // count as two rows.
        return (offered.Count - tiles) * (PanelHeight(isTile: false) + gap) + (tiles + 1) / 2 * (PanelHeight(isTile: true) + gap);
    }

    void PlaceButtons(Area place)
    {
        place.ApplyTo(buttons.Transform);
        foreach (var button in calls.Append(home))
            button.Height = place.Height;
    }

    static void Place(Transform part, Vector2 size, Vector2 middle) => (part.Size, part.AnchoredPosition) = (size, middle);
}
