/*
 * Times how a recycling list of 5000 rows is first shown, scrolled at three speeds, and given 20
 * more rows at its top. Show puts a Mixed list into a ListView on a new screen and runs a frame.
 * Mixed picks one of three templates by the index of a row and fills the row from that index
 * alone, so no data has to be kept beside the list.
 */
using System.Diagnostics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>A conversation among headings and players: rows of three kinds, and of any height, come, are scrolled through, and get company.</summary>
static class LongList
{
    const int Rows = 5000,
        Frames = 600;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 2340);
        stage.Host.Load(typeof(ListView).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        // The first list of a run loads fonts and pictures.
        Show(30, stage).Destroy();
        stage.Measure(1);

        var start = Stopwatch.GetTimestamp();
        var screen = Show(Rows, stage);
        var list = screen.GetInChildren<Mixed>()!;
        // Show has run one frame already, so the time holds two.
        stage.Host.Frame();
        yield return Costs.Line($"{Rows} rows: until they are seen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 300);

        foreach (var (what, speed) in new[] { ("read", 600f), ("scrolled", 3000f), ("flung", 12000f) })
        {
            // Starts each speed from row 2500, with as many rows on either side.
            list.ScrollTo(Rows / 2);
            var costs = stage.Measure(Frames, _ => list.View!.Velocity = new(0, speed));
            yield return Costs.Line($"{Rows} rows, {what}: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
        }
        list.ScrollTo(Rows / 2);
        stage.Measure(1);
        start = Stopwatch.GetTimestamp();
        // 20 is a multiple of 10, so the old rows keep their kinds at their new indexes: row 2500
        // becomes 2520, a heading both times.
        list.InsertItems(0, 20);
        stage.Host.Frame();
        yield return Costs.Line("20 rows more above the view", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 16);
    }

    static SceneObject Show(int count, Stage stage)
    {
        var list = new Mixed();
        // The count is set before the view exists, so its first frame already has rows to show.
        list.ResetItems(count);
        var view = new ListView("List", list);
        view.Transform.Fill(Theme.Space.ScreenMargin);
        var screen = Scenes.Place(
            new SceneObject("Screen")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children =
                {
                    new SceneObject("Floor") { Components = { new Image { Color = Theme.Night } } },
                    view,
                },
            }
        );
        // Relies on the floor being the first child. The list has got its place above, with a
        // margin.
        screen.Children[0].Transform.Fill();
        stage.Host.Frame();
        return screen;
    }

    sealed class Mixed : RecyclingList<ListParameters, RowHolder>
    {
        readonly SceneObject heading = new SectionHeader("Heading") { Title = { Text = "Today" } };
        readonly SceneObject player = PersonRow.Build();
        /// <summary>
        /// The fitter takes the height from the text, which is what gives these rows their
        /// different heights.
        /// </summary>
        readonly SceneObject message = new("Message")
        {
            Transform = { Size = new(100, 200) },
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Button),
                new VerticalGroup { Padding = new(Theme.Space.Inside), ExpandsWidth = true },
                new ContentFitter { Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { Theme.Body1.Label(Theme.Ivory, alignment: TextAlignment.TopLeft) } } },
        };

        /// <summary>
        /// In ten rows there are one heading, five players (1 to 5) and four messages (6 to 9), so
        /// 5000 rows hold 500, 2500 and 2000 of them.
        /// </summary>
        protected override SceneObject TemplateOf(int index) =>
            (index % 10) switch
            {
                0 => heading,
                < 6 => player,
                _ => message,
            };

        /// <summary>
        /// A holder can have shown another row before, so whatever differs between rows of a kind
        /// must be written here each time. Headings fall through both branches, as they all say the
        /// same. Message 6 gets 1 + 42 % 11 = 10 sentences, and no message has fewer than 1 or more
        /// than 11.
        /// </summary>
        protected override void UpdateViewsHolder(RowHolder holder)
        {
            if (holder.Root.Get<PersonRow>() is { } row)
                row.Show(new MinUser { id = holder.ItemIndex, login = $"Karim_{holder.ItemIndex}" });
            else if (holder.Template == message)
                holder.Root.Children[0].Get<Label>()!.Text = string.Join(
                    ' ',
                    Enumerable.Repeat("Shall we play tonight?", 1 + holder.ItemIndex * 7 % 11)
                );
        }
    }
}
