using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Interface;

public class ListViewTests : IDisposable
{
    readonly ClientHost host = new();
    readonly ItemList<MinUser, PersonRow> people;
    readonly ListView view;
    int asked;

    public ListViewTests()
    {
        Resources.Mount(Repository.Folder("assets"));
        people = new();
        view = new ListView("People", people) { Empty = new NothingHere("friends", "cancel"), Pulled = { () => asked++ } };
        Scenes.Place(
            new SceneObject("Canvas")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children = { new ScreenFrame("Screen") { Content = { view } } },
            }
        );
    }

    public void Dispose() => host.Dispose();

    string Seen => string.Join(", ", view.Children.Where(child => child.IsActive && child.Name != "Content").Select(child => child.Name));

    static MinUser Player(int number) => new() { id = number, login = $"Karim_{number}" };

    [Fact]
    public void Until_there_are_items_it_says_why()
    {
        host.Frames(2);
        Assert.Equal("", Seen);
        view.Component.IsLoading = true;
        host.Frames(2);
        Assert.False(view.Object.Find("Loading/Rows")!.IsActive);
        host.Seconds(0.3);
        Assert.True(view.Object.Find("Loading/Rows")!.IsActive);
        people.Data.Reset([]);
        Assert.Equal("NothingHere", Seen);
        people.Data.Add(Player(1));
        Assert.Equal("", Seen);
    }

    [Fact]
    public void The_keyboard_goes_on_beyond_the_rows_in_view()
    {
        people.Data.Reset(Enumerable.Range(0, 100).Select(Player));
        host.Seconds(0.2);
        for (var number = 0; number < 30; number++)
        {
            // A row, and the picture in it.
            host.PressKey(Key.Tab);
            Assert.Equal($"#{number}", Selection.Current!.Get<PersonRow>()!.Details.Text);
            Assert.InRange(Camera.WorldToScreen(Selection.Current.Transform.Position).Y, 0, 2340);
            host.PressKey(Key.Tab);
        }
    }

    [Fact]
    public void Pulled_far_enough_it_asks_once_and_tells_until_the_answer_is_there()
    {
        people.Data.Reset(Enumerable.Range(0, 100).Select(Player));
        host.Seconds(0.2);
        var top = people.VisibleRows[0].Root.Transform.Position.Y;

        host.Turn(view.Object, 4);
        host.Seconds(1);
        host.Press(view.Object);
        host.DragBy(0, -150);
        host.Release();
        host.Seconds(1);
        Assert.Equal(0, asked);

        host.Press(view.Object);
        host.DragBy(0, -600);
        host.Release();
        host.Seconds(1);
        Assert.Equal(1, asked);
        Assert.Equal("PullToRefresh", Seen);
        Assert.Equal(-view.Scroll.RoomAbove, view.Scroll.Content!.AnchoredPosition.Y, 0.5f);

        people.Data.Update([.. people.Data], player => player.id);
        host.Seconds(1);
        Assert.Equal("", Seen);
        people.Data.Update([Player(100), .. people.Data], player => player.id);
        Assert.Equal("#100", people.VisibleRows[0].Row.Details.Text);
        Assert.Equal(top, people.VisibleRows[0].Root.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void A_row_that_holds_a_piece_of_the_kit_shows_its_own_item()
    {
        var prices = new ItemList<int, PriceRow>();
        Scenes.Place(
            new SceneObject("Shop")
            {
                Components = { new Canvas() },
                Children = { new ScreenFrame("Screen") { Content = { new ListView("Prices", prices) } } },
            }
        );
        prices.Data.Reset([500, 1200, 90000]);
        host.Frames(2);
        Assert.Equal(["500", "1200", "90000"], prices.VisibleRows.Select(row => row.Root.Find("Price/Label")!.Get<Label>()!.Text));
    }

    sealed class PriceRow : Component, IRow<int>
    {
        public required GenericButton Price { get; init; }

        public static SceneObject Build()
        {
            var price = new GenericButton("Price");
            return new ListRow("Thing") { End = { price }, Components = { new PriceRow { Price = price } } };
        }

        public void Show(int price) => Price.Text = $"{price}";
    }
}
