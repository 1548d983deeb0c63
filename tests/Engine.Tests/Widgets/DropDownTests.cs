/*
 * Builds a drop-down with a caption, a list and a row pattern on a canvas, then works it by clicks
 * as a player would. The tests compare caption, value and open state, and collect the values told
 * to listeners. Clicking the item opens the list, whose children are the pattern row followed by
 * one row for each option.
 */
namespace Quorzel.Engine.Tests;

public class DropDownTests : IDisposable
{
    readonly TestHost host = new(400, 400) { RealPatience = 0 };
    readonly Label caption = new();
    readonly SceneObject item;

    public DropDownTests()
    {
        var row = new SceneObject("Row")
        {
            Transform = { Size = new(200, 30) },
            Components = { new Image(), new Button() },
            Children = { new SceneObject("Text") { Components = { new Label { TakesRays = false } } } },
        };
        var list = new SceneObject("List")
        {
            Transform = { Size = new(200, 100), AnchoredPosition = new(0, -70) },
            Components = { new Image(), new VerticalGroup() },
            Children = { row },
        };
        item = new SceneObject("Choice")
        {
            Transform = { Size = new(200, 40) },
            Components =
            {
                new Image(),
                new DropDown
                {
                    Caption = caption,
                    List = list,
                    Row = row,
                    Options = ["one", "two", "three"],
                },
            },
            Children =
            {
                new SceneObject("Caption") { Components = { caption } },
                list,
            },
        };
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new Image() }, Children = { item } });
    }

    public void Dispose() => host.Dispose();

    DropDown Choice => item.Get<DropDown>()!;

    [Fact]
    public void A_choice_is_shown_and_told_once()
    {
        var told = new List<int>();
        // Set before the listener is added, so this value is not among those told.
        Choice.Value = 2;
        Choice.ValueChanged.AddListener(told.Add);
        Assert.Equal("three", caption.Text);

        host.Click(item);
        // Child 0 is the pattern row, so child 2 is the second option, "two", with value 1.
        host.Click(item.Find("List")!.Children[2]);
        Assert.Equal(("two", 1, false), (caption.Text, Choice.Value, Choice.IsOpen));
        host.Click(item);
        // Choosing the value that is already set tells nothing, so the list of told values stays
        // at one entry.
        host.Click(item.Find("List")!.Children[2]);
        Assert.Equal([1], told);

        // The old value 1 no longer fits a single option and becomes 0. The caption follows, but
        // listeners are not told.
        Choice.Options = ["only"];
        Assert.Equal(("only", 0), (caption.Text, Choice.Value));
        Assert.Equal([1], told);
    }

    [Fact]
    public void A_press_elsewhere_closes_the_list()
    {
        host.Click(item);
        Assert.True(Choice.IsOpen);
        host.Click(new System.Numerics.Vector2(10, 10));
        Assert.False(Choice.IsOpen);
        Assert.Equal(0, Choice.Value);
    }
}
