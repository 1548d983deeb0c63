using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class KeyboardTests
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void Tab_leads_through_the_whole_kit_and_shows_each_piece(string language)
    {
        using var host = new ClientHost();
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        Resources.Register(typeof(Gallery).Assembly);
        Resources.Mount(Repository.Folder("assets"));
        var canvas = Scenes.Place(
            new SceneObject("Canvas")
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children = { Resources.Load<Template>(Gallery.Whole)!.Build() },
            }
        );
        host.Seconds(0.5);
        var unmet = canvas.GetAllInChildren<Control>().Where(control => control.IsInteractable && !control.IsForPointer).ToList();
        for (var i = unmet.Count; i > 0; i--)
        {
            host.PressKey(Key.Tab);
            var here = Selection.Current!;
            Assert.True(
                unmet.RemoveAll(control => control.Object == here) > 0,
                $"{here.Name} came twice, before {string.Join(", ", unmet.Select(control => control.Name))}"
            );
            Assert.True(here.Get<FocusRing>() is not null || here.SelfAndDescendants().Any(item => item.Name == "KeyboardMark"), here.Name);
            Assert.InRange(Camera.WorldToScreen(here.Transform.Position).Y, 0, 2340);
        }
    }

    [Theory]
    [InlineData(KeyModifiers.None, "Third")]
    [InlineData(KeyModifiers.Shift, "First")]
    public void Tab_goes_on_from_where_a_control_was_that_is_gone(KeyModifiers modifiers, string next)
    {
        using var host = new ClientHost();
        var column = new Column("Column")
        {
            Children = { new IconButton("First", "chat"), new IconButton("Second", "chat"), new IconButton("Third", "chat") },
        };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { column } });
        host.Frames();
        host.PressKey(Key.Tab);
        host.PressKey(Key.Tab);
        Selection.Current!.Destroy();
        host.Frames();
        host.PressKey(Key.Tab, modifiers);
        Assert.Equal(next, Selection.Current!.Name);
    }

    [Fact]
    public void A_list_opens_and_its_rows_are_chosen_by_key()
    {
        using var host = new ClientHost();
        var field = new DropDownField("Country") { Component = { Options = ["a", "b", "c"] } };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { field } });
        host.PressKey(Key.Tab);
        host.PressKey(Key.Enter);
        host.PressKey(Key.Down);
        Assert.Equal((1, true), (field.Component.Value, field.Component.IsOpen));
        host.PressKey(Key.Enter);
        Assert.False(field.Component.IsOpen);

        field.Component.Options = [.. Enumerable.Range(0, 20).Select(hour => $"{hour}:00")];
        field.Component.Value = 11;
        host.PressKey(Key.Enter);
        foreach (var step in new[] { Key.Up, Key.Down, Key.Down })
            host.PressKey(step);
        host.Frames(2);
        // The chosen one is marked, and in sight.
        var mark = Assert.Single(field.Object.GetAllInChildren<DropDownRow>(), row => row.check!.IsActive);
        Assert.Equal("12:00", mark.label!.Text);
        Assert.Equal(mark.Object, HitTest.Top(Camera.WorldToScreen(mark.Transform.Position)));
    }

    [Fact]
    public void Enter_presses_only_what_is_marked_and_not_what_a_popup_covers_or_the_window_lacks()
    {
        using var host = new ClientHost();
        var clicks = "";
        IconButton first = new("First", "chat") { Clicked = { () => clicks += 1 } },
            second = new("Second", "chat") { Clicked = { () => clicks += 2 } };
        var below = new IconButton("Below", "chat") { Clicked = { () => clicks += 0 } };
        second.Transform.AnchoredPosition = new(0, -300);
        below.Transform.AnchoredPosition = new(0, -3000);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { first, below, second } });
        host.Click(first.Object);
        host.PressKey(Key.Enter);
        Assert.Equal("1", clicks);

        host.PressKey(Key.Tab);
        host.PressKey(Key.Tab);
        host.PressKey(Key.Space);
        host.PressKey(Key.Tab, KeyModifiers.Shift);
        host.PressKey(Key.Enter);
        Assert.Equal("121", clicks);

        var scrim = new SceneObject("Scrim")
        {
            Components = { new Image() },
            Children = { new IconButton("Close", "close") { Clicked = { () => clicks += 3 } } },
        };
        scrim.Transform.Fill();
        canvas.Children.Add(scrim);
        host.Frames();
        host.PressKey(Key.Enter);
        host.PressKey(Key.Tab);
        host.PressKey(Key.Enter);
        Assert.Equal("1213", clicks);
    }
}
