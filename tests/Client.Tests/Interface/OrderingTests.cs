using Quorzel.Interface;
using Quorzel.Shared.UI.Generic;

namespace Quorzel.Client.Tests.Interface;

public class OrderingTests
{
    [Fact]
    public void A_dragged_row_passes_the_others_and_lands_in_its_place()
    {
        using var host = Start(out var list);
        host.Press("a");
        host.DragBy(0, -300);
        host.Seconds(0.3);
        Assert.True(list.placementIndicator!.Object.IsActive);
        host.Release();
        host.Seconds(0.5);
        Assert.Equal("b c a", Order(list));
        var rows = list.Object.GetAllInChildren<ReorderableListItem>();
        Assert.Equal([0, -128, -256], rows.Select(row => MathF.Round(row.mainRect!.AnchoredPosition.Y)));
        Assert.All(rows, row => Assert.Equal(1, row.canvasGroup!.Alpha));
    }

    [Fact]
    public void The_ends_hold_and_every_release_is_told()
    {
        using var host = Start(out var list);
        var told = 0;
        list.onOrderingChange.Add(() => told++);
        host.Press("a");
        host.DragBy(0, 300);
        host.Release();
        host.Click("c");
        Assert.Equal(("a b c", 2), (Order(list), told));
        list.Object.GetAllInChildren<ReorderableListItem>()[0].SetOrder(1);
        Assert.Equal("b a c", Order(list));
    }

    [Fact]
    public void Arrow_keys_move_a_row()
    {
        using var host = Start(out var list);
        host.PressKey(Key.Tab);
        host.PressKey(Key.Down);
        Assert.Equal("b a c", Order(list));
    }

    static string Order(ReorderableList list) =>
        string.Join(' ', list.Object.GetAllInChildren<ReorderableListItem>().OrderBy(row => row.GetOrder()).Select(row => row.identifier));

    static ClientHost Start(out ReorderableList list)
    {
        var host = new ClientHost();
        var rows = new OrderedRows("Sections") { Transform = { Size = new(800, 400) }, Rows = [("a", "a"), ("b", "b"), ("c", "c")] };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { rows } });
        host.Frames();
        list = rows.Component;
        return host;
    }
}
