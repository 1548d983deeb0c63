namespace Quorzel.Engine.Tests;

public class RecyclingListTests : IDisposable
{
    readonly TestHost host = new(400, 600) { RealPatience = 0 };
    readonly Names list = new();
    readonly ScrollView view = new();

    public RecyclingListTests()
    {
        var template = new SceneObject("Row") { Transform = { Size = new(10, 90) }, Components = { new Probe { OnDisabled = _ => list.Diary.Add("hidden") } } };
        var content = new SceneObject("Content") { Transform = { Size = new(300, 10) }, Children = { template } };
        view.Content = content.Transform;
        list.Parameters.Template = template;
        list.Parameters.Spacing = 10;
        list.Parameters.Padding = new(5, 15, 20, 20);
        Scenes.Place(new SceneObject("Screen")
        {
            Components = { new Canvas() },
            Children = { new SceneObject("View") { Transform = { Size = new(300, 300) }, Components = { view, list }, Children = { content } } },
        });
    }

    public void Dispose() => host.Dispose();

    string Shown => string.Join(" ", list.VisibleRows.Select(row => row.Text));

    [Fact]
    public void Only_visible_rows_exist_and_are_used_again()
    {
        var told = 0;
        list.Initialized += () => told++;
        host.Frames();
        Assert.Equal(1, told);

        list.Data.AddRange(Enumerable.Range(0, 1000).Select(i => $"{i}"));
        list.ResetItems(1000);
        Assert.Equal("0 1 2", Shown);
        Assert.Equal("5 20 280 90, 5 120 280 90, 5 220 280 90", string.Join(", ", list.VisibleRows.Select(row => row.Root.Place())));
        Assert.Equal(20 + 1000 * 100 - 10 + 20, view.Content!.Size.Y);

        list.Diary.Clear();
        view.VerticalPosition = 0;
        host.Frames();
        Assert.Equal("997 998 999", Shown);
        Assert.Equal(4, view.Content.Object.ChildCount);
        Assert.Equal(["hidden", "hidden", "hidden", "bound 997", "bound 998", "bound 999"], list.Diary);
    }

    [Fact]
    public void Items_come_and_go_where_they_are_told()
    {
        list.Data.AddRange(["a", "b", "c"]);
        list.ResetItems(3);
        host.Frames();
        list.Data.Insert(1, "new");
        list.InsertItems(1, 1);
        Assert.Equal("a new b", Shown);
        view.VerticalPosition = 0;
        host.Frames();
        Assert.Equal("new b c", Shown);

        list.Data.RemoveRange(0, 3);
        list.RemoveItems(0, 3);
        Assert.Equal("c", Shown);
        Assert.Equal(1, list.ItemsCount);
        list.ResetItems(0);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_copy_has_rows_of_its_own_pattern()
    {
        host.Frames();
        var copy = list.Object.Copy().Get<Names>()!;
        Assert.NotSame(list.Parameters, copy.Parameters);
        Assert.True(copy.Parameters.Template!.IsChildOf(copy.Object));
    }

    class NameRow : RowHolder
    {
        public string Text = "";
    }

    class Names : RecyclingList<ListParameters, NameRow>
    {
        public readonly List<string> Data = [], Diary = [];

        protected override void UpdateViewsHolder(NameRow row)
        {
            row.Text = Data[row.ItemIndex];
            Diary.Add($"bound {row.Text}");
        }
    }
}
