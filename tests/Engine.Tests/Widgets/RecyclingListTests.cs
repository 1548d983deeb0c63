/*
 * Runs a recycling list in a view of 300 by 300 and compares the rows on screen with places worked
 * out by hand. Names is the list under test: it reads its texts from Data, picks a row kind by a
 * leading '#', and notes bindings in Diary. Fill, Insert and Remove change Data first and then
 * tell the list, since binding reads Data by index. Seen gives the visible rows as text@top: a
 * usual row is 90 high with a spacing of 10, so tops lie 100 apart, beginning at the padding of
 * 20.
 */
namespace Quorzel.Engine.Tests;

public class RecyclingListTests : IDisposable
{
    readonly TestHost host = new(400, 600) { RealPatience = 0 };
    readonly Names list = new();
    readonly ScrollView view = new() { HasInertia = false };

    public RecyclingListTests()
    {
        // One kind has a height of its own, the other is as high as what it shows.
        var title = new SceneObject("Title") { Transform = { Size = new(10, 40) } };
        // The fitter takes its height from the layout element, which UpdateViewsHolder sets at
        // each binding. The probe notes when a row is switched off.
        var text = new SceneObject("Text")
        {
            Transform = { Size = new(10, 90) },
            Components =
            {
                new Probe { OnDisabled = _ => list.Diary.Add("hidden") },
                new LayoutElement(),
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        var content = new SceneObject("Content") { Transform = { Size = new(300, 10) }, Children = { text, title } };
        view.Content = content.Transform;
        list.Title = title;
        list.Parameters = new()
        {
            Template = text,
            Spacing = 10,
            Padding = new(5, 15, 20, 20),
        };
        Scenes.Place(
            new SceneObject("Screen")
            {
                Components = { new Canvas() },
                Children =
                {
                    new SceneObject("View")
                    {
                        Transform = { Size = new(300, 300) },
                        Components = { new Image(), view, list },
                        Children = { content },
                    },
                },
            }
        );
    }

    public void Dispose() => host.Dispose();

    /// <summary>The rows that are seen, each with the distance of its upper edge from the view's.</summary>
    string Seen =>
        string.Join(
            " ",
            list.VisibleRows.Select(row => (row.Text, Top: Below(row), row.Root.Transform.Size.Y))
                .Where(row => row.Top < 300 && row.Top + row.Y > 0)
                .Select(row => $"{row.Text}@{MathF.Round(row.Top) + 0}")
        );

    /// <summary>
    /// Y grows upwards, so the row's upper edge is taken into the viewport's space and subtracted
    /// from the viewport's top. The result is negative for a row that begins above the view.
    /// </summary>
    float Below(NameRow row) =>
        view.Viewport.Rect.Max.Y - view.Viewport.ToLocal(row.Root.Transform.ToWorld(new(row.Root.Transform.Rect.Max, 0))).Y;

    /// <summary>
    /// Ends with a frame and an empty diary, so that a test sees only what happens afterwards.
    /// </summary>
    void Fill(params IEnumerable<string> names)
    {
        list.Data.Clear();
        list.Data.AddRange(names);
        list.ResetItems(list.Data.Count);
        host.Frames();
        list.Diary.Clear();
    }

    void Insert(int index, params string[] names)
    {
        list.Data.InsertRange(index, names);
        list.InsertItems(index, names.Length);
    }

    static IEnumerable<string> Numbers(int count) => Enumerable.Range(0, count).Select(i => $"{i}");

    [Fact]
    public void Rows_that_take_long_to_make_come_one_after_another_wherever_one_is()
    {
        list.Parameters.NewRowsAFrame = 1;
        list.Data.AddRange(Numbers(9));
        host.Frames();
        list.ResetItems(9);
        // One row is made at once and one more in each frame after that.
        Assert.Equal("0@20", Seen);
        host.Frames();
        Assert.Equal("0@20 1@120", Seen);
        // Row 1 moves to 20 + 150 + 10 = 180 and row 2 to 280.
        list.VisibleRows[0].Root.Get<LayoutElement>()!.PreferredHeight = 150;
        host.Frames(3);
        Assert.Equal("0@20 1@180 2@280", Seen);
        view.Shift(600);
        host.Frames(4);
        // With row 0 at 150, row 5 begins at 580 in the content, which is -20 after a shift of
        // 600.
        Assert.Equal("5@-20 6@80 7@180 8@280", Seen);
    }

    [Fact]
    public void Only_rows_in_view_exist_and_are_used_again_for_their_kind()
    {
        var told = 0;
        list.Initialized += () => told++;
        host.Frames();
        Assert.Equal(1, told);
        Fill(Numbers(1000).Select(name => name.EndsWith('0') ? "#" + name : name));
        // The heading is 40 high, so the next row begins at 20 + 40 + 10 = 70.
        Assert.Equal("#0@20 1@70 2@170 3@270", Seen);
        Assert.Equal("5 20 280 40", list.VisibleRows[0].Root.Place());

        view.VerticalPosition = 0;
        host.Frames(2);
        Assert.Equal("997@-10 998@90 999@190", Seen);
        // Two of the children are the patterns; the others are the few rows that serve all 1000
        // items.
        Assert.InRange(view.Content!.Object.ChildCount, 5, 10);
        Assert.True(list.Diary.IndexOf("hidden") < list.Diary.FindIndex(line => line.StartsWith("bound")));
        Assert.All(list.VisibleRows, row => Assert.Equal(row.Text.StartsWith('#') ? "Title(Clone)" : "Text(Clone)", row.Root.Name));
    }

    [Fact]
    public void What_comes_goes_or_grows_leaves_all_other_rows_bound_and_in_place()
    {
        Fill(Numbers(100));
        list.ScrollTo(50);
        host.Frames();
        Assert.Equal("50@0 51@100 52@200", Seen);
        // Copied into a list of its own, to find out later whether the same holders are still in
        // use.
        var rows = list.VisibleRows.Where(row => row.Text is "50" or "51").ToList();
        list.Diary.Clear();

        Insert(0, [.. Numbers(20).Select(name => "new " + name)]);
        // After twenty items in front, "50" has index 70, so 71 lies between "50" and "51".
        Insert(71, "between");
        Assert.Equal("50@0 between@100 51@200", Seen);
        // The twenty items far above cause no entry. Only the new row is bound, and the rows on
        // both sides of it hear of a new neighbour.
        Assert.Equal(["50 has a neighbour", "bound between", "51 has a neighbour"], list.Diary.Where(line => line != "hidden"));
        Remove(0, 20);
        host.Frames();
        Assert.Equal("50@0 between@100 51@200", Seen);
        Assert.DoesNotContain("bound 50", list.Diary);
        Assert.All(rows, row => Assert.Contains(row, list.VisibleRows));

        // By itself, as when a picture arrives, and because its item has changed.
        list.VisibleRows.Single(row => row.Text == "between").Root.Get<LayoutElement>()!.PreferredHeight = 150;
        host.Frames();
        // The grown row pushes the next one to 100 + 150 + 10 = 260.
        Assert.Equal("50@0 between@100 51@260", Seen);
        list.Data[50] = "50 long";
        list.ChangeItems(50);
        // A text ending in "long" makes the row 200 high, so the next begins at 210, without
        // waiting for a frame.
        Assert.Equal("50 long@0 between@210", Seen);
        Remove(50, 1);
        Assert.Equal("between@0 51@160 52@260", Seen);
    }

    [Theory]
    [InlineData(false, "new@20 0@120 1@220", "8@0 9@100 10@200", "97@-10 98@90 99@190 new@290")]
    [InlineData(true, "new@-80 0@20 1@120 2@220", "8@0 9@100 10@200", "98@-10 99@90 new@190")]
    public void A_list_stays_at_the_end_at_which_it_opens(bool atEnd, string atTop, string inMidst, string atBottom)
    {
        list.Parameters.OpensAtEnd = atEnd;
        Fill(Numbers(100));
        Assert.Equal(atEnd ? 0 : 1, view.VerticalPosition, 0.001f);

        view.VerticalPosition = 1;
        host.Frames(2);
        Insert(0, "new");
        Assert.Equal(atTop, Seen);
        // Index 9 holds "8", because "new" was put in front. An insert above the view then moves
        // nothing, whichever end the list opens at.
        list.ScrollTo(9);
        Insert(1, "new");
        Assert.Equal(inMidst, Seen);
        view.VerticalPosition = 0;
        host.Frames(2);
        // The list holds 102 items by now, so this appends. A list that opens at its end follows
        // to the new row at 190; the other stays, with the new row just in sight at 290.
        Insert(102, "new");
        Assert.Equal(atBottom, Seen);
    }

    [Fact]
    public void A_conversation_lies_at_the_bottom_also_when_the_view_shrinks()
    {
        list.Parameters.OpensAtEnd = true;
        Fill("a", "b");
        // The rows lie against the bottom: 300 less the padding of 20 and the height of 90 puts b
        // at 190.
        Assert.Equal("a@90 b@190", Seen);
        view.Transform.Size = new(300, 200);
        host.Frames(2);
        Assert.Equal("a@-10 b@90", Seen);
        Insert(0, "older");
        host.Frames();
        Assert.Equal("a@-10 b@90", Seen);
        Insert(3, "newer");
        host.Frames();
        Assert.Equal("b@-10 newer@90", Seen);
    }

    [Fact]
    public void Heights_found_on_the_way_up_move_nothing()
    {
        Fill(Numbers(200).Select(name => name + " long"));
        view.VerticalPosition = 0.5f;
        host.Frames(2);
        for (var i = 0; i < 40; i++)
        {
            // The places are stored before the wheel turns, because Below reads where a row is
            // now. One notch moves the rows by 120, and heights that are first measured above the
            // view must not add to that.
            var before = list.VisibleRows.Where(row => Below(row) is > 0 and < 200).ToDictionary(row => row.Text, Below);
            host.Turn(view.Object, 1);
            Assert.All(list.VisibleRows.Where(row => before.ContainsKey(row.Text)), row =>
                Assert.Equal(before[row.Text] + 120, Below(row), 0.1f)
            );
        }
    }

    [Fact]
    public void It_glides_to_an_item_over_rows_of_unknown_height()
    {
        Fill(Numbers(500).Select(name => name + " long"));
        // Place 1 puts the row's lower edge at the view's: 300 - 200 = 100.
        var tween = list.SmoothScrollTo(400, place: 1);
        host.Seconds(0.2);
        Assert.True(tween.IsRunning);
        host.Seconds(0.4);
        Assert.EndsWith("400 long@100", Seen);

        list.SmoothScrollTo(0);
        // A press and drag take over from the glide, which would otherwise have brought row 0 to
        // its place at 20.
        host.Press(view.Object);
        host.DragBy(0, 50);
        host.Release();
        host.Seconds(1);
        Assert.DoesNotContain("0 long@20", Seen.Split(' '));
    }

    [Fact]
    public void A_grid_has_cells_side_by_side_and_lines_for_headings()
    {
        list.Parameters.Columns = 3;
        Fill("#one", "a", "b", "c", "d", "#two", "e");
        // Each entry is left, top, width and height. Of 280 in width two gaps take 20, so a cell
        // is 260 / 3 = 86.67 wide. Headings take a whole line, which leaves d alone in its own.
        Assert.Equal(
            "5 20 280 40, 5 70 86.67 90, 101.67 70 86.67 90, 198.33 70 86.67 90, 5 170 86.67 90, 5 270 280 40, 5 320 86.67 90",
            string.Join(", ", list.VisibleRows.Select(row => row.Root.Place()))
        );
        list.Parameters.BeginsAtRight = true;
        list.Refresh();
        Assert.Equal("198.33 170 86.67 90", list.VisibleRows[4].Root.Place());
        // The new cells fill the line that d began, now from right to left.
        Insert(5, "x", "y");
        Assert.Equal(
            ["198.33 170 86.67 90", "101.67 170 86.67 90", "5 170 86.67 90"],
            list.VisibleRows.Skip(4).Take(3).Select(row => row.Root.Place())
        );
    }

    [Fact]
    public void What_comes_while_rows_are_bound_is_shown_right_after()
    {
        list.WhenBound = row =>
        {
            // The count keeps this to one insert, since "b" can be bound again afterwards.
            if (row.Text == "b" && list.Data.Count == 2)
                Insert(0, "older");
        };
        Fill("a", "b");
        host.Frames(2);
        Assert.Equal("older@20 a@120 b@220", Seen);
    }

    [Fact]
    public void What_changes_while_it_is_hidden_shows_with_it()
    {
        Fill("a", "b");
        view.Object.SetActive(false);
        // Both calls reach the list while it is inactive; the rows must be right once it is shown.
        Insert(2, "c");
        Remove(0, 1);
        view.Object.SetActive(true);
        host.Frames();
        Assert.Equal("b@20 c@120", Seen);
        Fill();
        Assert.Equal("", Seen);
    }

    [Fact]
    public void A_copy_has_rows_of_its_own_pattern()
    {
        host.Frames();
        var copy = list.Object.Copy().Get<Names>()!;
        Assert.NotSame(list.Parameters, copy.Parameters);
        // The pattern has to lie within the copy, not in the list it was copied from.
        Assert.True(copy.Parameters.Template!.IsChildOf(copy.Object));
    }

    void Remove(int index, int count)
    {
        list.Data.RemoveRange(index, count);
        list.RemoveItems(index, count);
    }

    class NameRow : RowHolder
    {
        public string Text = "";
    }

    class Names : RecyclingList<ListParameters, NameRow>
    {
        public readonly List<string> Data = [],
            Diary = [];
        public SceneObject? Title { get; set; }
        public Action<NameRow>? WhenBound { get; set; }

        protected override SceneObject? TemplateOf(int index) => FillsLine(index) ? Title : Parameters.Template;

        protected override bool FillsLine(int index) => Data[index].StartsWith('#');

        protected override void UpdateViewsHolder(NameRow row)
        {
            row.Text = Data[row.ItemIndex];
            // Headings have no layout element, so the assignment is skipped and they keep their
            // 40. For other rows it also undoes a height left from an earlier use.
            row.Root.Get<LayoutElement>()?.PreferredHeight = row.Text.EndsWith("long") ? 200 : 90;
            Diary.Add($"bound {row.Text}");
            WhenBound?.Invoke(row);
        }

        protected override void OnNeighbourChanged(NameRow row) => Diary.Add($"{row.Text} has a neighbour");
    }
}
