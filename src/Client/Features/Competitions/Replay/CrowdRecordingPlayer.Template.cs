using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel;

sealed partial class CrowdRecordingPlayer
{
    const float RimWidth = 3;

    public static SceneObject Build(LoadRecording player)
    {
        var places = Places.On(TableLayout.Current);
        var (maximize, minimize) = (new IconButton("Maximize", "enlarge"), new IconButton("Minimize", "reduce"));
        var rim = new RoundedImage
        {
            IsHollow = true,
            Radius = Theme.Radius.Panel,
            OutlineColor = Theme.Line,
        };
        var title = new LocalizedText();
        var (preview, edit) = (Buttons("Preview"), Buttons("Edit"));
        var window = new CrowdRecordingPlayer
        {
            design = player.Object.GetInParents<TableDesign>()!,
            player = player,
            places = places,
            rim = rim,
            seeker = CrowdPinSeeker.Build(player),
            title = title,
            previewContent = preview,
            editContent = edit,
            maximizeButton = maximize,
            minimizeButton = minimize,
        };
        maximize.Clicked.Add(window.FullScreen);
        minimize.Clicked.Add(window.MinimizeScreen);
        preview.Children.Add(new DesignButton("Move") { Term = "in_competition.replay.move_part", Clicked = { window.OpenEditMode } });
        edit.Children.Add(
            new DesignButton("Back")
            {
                Term = "in_competition.replay.back",
                Style = ButtonStyle.Outline,
                Clicked = { window.RestorePin },
            }
        );
        edit.Children.Add(new DesignButton("Keep") { Term = "in_competition.replay.keep", Clicked = { window.SavePin } });
        return new SceneObject("CrowdRecordingPlayer")
        {
            Transform = { Size = places.Screen.Size },
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new RayTester(),
                window,
            },
            Children =
            {
                new SceneObject("Rim") { Components = { rim } },
                Placed(new IconButton("Close", "close") { Clicked = { Close } }, places.Close),
                Placed(maximize, places.Resize),
                Placed(minimize, places.Resize),
                Placed(
                    new SceneObject("Title")
                    {
                        Components = { places.IsWide ? Theme.Title3.Label(Theme.Ivory) : Theme.Caption1.Label(Theme.Mist), title },
                    },
                    places.Title
                ),
                Placed(preview, places.Buttons),
                Placed(edit, places.Buttons),
            },
        };
    }

    static SceneObject Buttons(string name) => new Row(name, Theme.Space.BetweenBlocks, Alignment.UpperLeft) { ExpandsWidth = true };

    static SceneObject Placed(SceneObject part, Area place)
    {
        place.ApplyTo(part.Transform);
        return part;
    }

    /// <summary>Where everything stands round the smaller table.</summary>
    internal sealed record Places(Area Screen, Area Table, Area Bar, Area BarOnTable, Area Buttons, Area Close, Area Resize, Area Title)
    {
        const float Smaller = 0.75f,
            Touch = Theme.Space.TouchTarget,
            Gap = Theme.Space.BetweenTargets,
            Margin = Theme.Space.ScreenMargin,
            PinRoom = 60;

        public bool IsWide => Screen.Width > Screen.Height;

        public static Places On(TableLayout layout) => layout.IsWide ? Wide(layout) : Upright(layout);

        /// <summary>Between the header and the buttons.</summary>
        static Places Upright(TableLayout layout)
        {
            var screen = new Area(0, 0, layout.Screen.X, layout.Screen.Y);
            // Whatever belongs to the game, between the frame's two rows.
            var reach = MathF.Max(layout.Corners.Y + layout.Corners.Height / 2, -layout.Replay.Y - layout.Replay.Height / 2) + Gap;
            var title = new Area(0, screen.Height / 2 - TableLayout.Between(137, 145), layout.Title.Width, 48);
            var (top, height) = (title.Y - title.Height / 2 - Gap, 2 * reach * Smaller);
            var buttons = new Area(
                0,
                (Theme.ButtonHeight.Large - screen.Height) / 2 + Margin,
                screen.Width - 2 * Margin,
                Theme.ButtonHeight.Large
            );
            var free = top - height - (buttons.Y + buttons.Height / 2);
            var end = (screen.Width - Touch) / 2 - Margin;
            return new(
                screen,
                Table: new(0, top - height / 2, screen.Width * Smaller, height),
                Bar: new(0, top - height - free / 2 - PinRoom / 2, buttons.Width, Touch),
                BarOnTable: layout.Replay,
                buttons,
                Close: new(-end * TableLayout.AfterReading, layout.Menu.Y, Touch, Touch),
                Resize: new(end * TableLayout.AfterReading, layout.Menu.Y, Touch, Touch),
                title
            );
        }

        /// <summary>Its buttons stand beside it, and the rest in a row below.</summary>
        static Places Wide(TableLayout layout)
        {
            var (screen, reading) = (new Area(0, 0, layout.Screen.X, layout.Screen.Y), TableLayout.AfterReading);
            var (left, top, bottom) = (-screen.Width / 2 + Margin, screen.Height / 2 - Margin, -screen.Height / 2 + Gap);
            // The table leaves the text as much room as there is, where there is little.
            var beside = screen.Width * (1 - Smaller);
            var (column, aside) = TableLayout.FillsWindow ? (beside - Margin - 2 * Gap, beside / 2 - Gap) : (2 * Touch + Gap, 0);
            var (barWidth, buttonsWidth) = (1200f, screen.Width - 2 * Margin - 1200 - Theme.Space.BetweenBlocks);
            return new(
                screen,
                Table: new(
                    aside * reading,
                    top - screen.Height * Smaller / 2 + Margin - Gap,
                    screen.Width * Smaller,
                    screen.Height * Smaller
                ),
                Bar: new((left + barWidth / 2) * reading, bottom + Touch / 2, barWidth, Touch),
                // Below its pin.
                BarOnTable: layout.Replay with
                {
                    Y = layout.Replay.Y - PinRoom,
                },
                Buttons: new(
                    (screen.Width / 2 - Margin - buttonsWidth / 2) * reading,
                    bottom + Theme.ButtonHeight.Large / 2,
                    buttonsWidth,
                    Theme.ButtonHeight.Large
                ),
                Close: new((left + Touch / 2) * reading, top - Touch / 2, Touch, Touch),
                Resize: new((left + Touch + Gap + Touch / 2) * reading, top - Touch / 2, Touch, Touch),
                Title: new((left + column / 2) * reading, top - Touch - Gap - (2 * Touch + Gap) / 2, column, 2 * Touch + Gap)
            );
        }
    }
}
