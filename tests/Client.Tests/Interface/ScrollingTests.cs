/*
 * Checks how far scroll views move their content, a SceneObject 3000 high that stands in a panel
 * of 500. Show wires view and content together and places them, Drag plays the finger on the
 * panel, and Scrolled reads the outcome. The last test turns to lists: Entry counts how often its
 * base class reports that its lists are ready.
 */
namespace Quorzel.Client.Tests.Interface;

public class ScrollingTests : IDisposable
{
    readonly ClientHost host = new();
    readonly SceneObject content = new("Content")
    {
        Transform =
        {
            Size = new(300, 3000),
            Pivot = new(0.5f, 1),
            AnchorMin = new(0.5f, 1),
            AnchorMax = new(0.5f, 1),
        },
    };

    public void Dispose() => host.Dispose();

    SceneObject Show(ScrollView view, params Component[] others)
    {
        view.Content = content.Transform;
        var panel = new SceneObject("View")
        {
            Transform = { Size = new(300, 500) },
            Components = { new Image(), view },
            Children = { content },
        };
        foreach (var other in others)
            panel.Components.Add(other);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { panel } });
        host.Frames(2);
        return panel;
    }

    /// <summary>
    /// Pivot and anchors lie at the top edge, so 0 is the top of the content and 3000 - 500 = 2500
    /// its end.
    /// </summary>
    float Scrolled => content.Transform.AnchoredPosition.Y;

    [Fact]
    public void The_older_view_runs_ahead_of_the_finger()
    {
        var said = new List<string>();
        Log.Written += Note;
        // Without inertia the content rests where the drag leaves it; 250 is two and a half times
        // the finger's 100.
        Drag(Show(new OurScrolling { HasInertia = false }));
        Log.Written -= Note;
        Assert.Equal(250, Scrolled, 0.1f);
        Assert.Equal(["OnBeginDrag", "<0, 0>", "OnDrag"], said.Take(3));
        Assert.Equal("OnEndDrag", said[^1]);

        void Note(LogLine line) => said.Add(line.Text);
    }

    [Fact]
    public void The_catalogue_follows_the_finger()
    {
        Drag(Show(new AllGamesScroll { HasInertia = false }));
        Assert.Equal(100, Scrolled, 0.1f);
    }

    /// <summary>
    /// A target 1000 down is brought to the top of the view. One at 2950 would need more than the
    /// range of 2500, so scrolling stops at 2480. One at 200 is in view already, and nothing moves.
    /// </summary>
    [Theory]
    [InlineData(-1000, 1000, 40)]
    [InlineData(-2950, 2480, 40)]
    [InlineData(-200, 0, 0)]
    public void What_lies_out_of_view_is_shown_for_a_while(float place, float there, float after)
    {
        var target = new SceneObject("Target")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                Size = new(100, 20),
                AnchoredPosition = new(0, place),
            },
        };
        content.Children.Add(target);
        content.Components.Add(new VerticalGroup { Padding = new(0, 0, 40, 20), ControlsHeight = false });
        // Keeps the target where the test put it; otherwise the VerticalGroup would place it.
        target.Components.Add(new LayoutElement { IgnoresLayout = true });
        var view = new ScrollView { Movement = ScrollMovement.Free };
        var scroller = new ScrollToTransform
        {
            scrollRect = view,
            scrollContent = content.Transform,
            target = target.Transform,
        };
        Show(view, scroller);
        scroller.ScrollToTarget();
        host.Seconds(2.5);
        Assert.Equal(there, Scrolled, 0.5f);
        host.Seconds(2);
        Assert.Equal(after, Scrolled, 0.5f);
    }

    [Fact]
    public void A_screen_of_lists_waits_for_all_of_them()
    {
        var entry = new Entry();
        var late = new Numbers();
        Show(new ScrollView(), new Numbers(), entry);
        Assert.Equal(1, entry.Ready);

        // The list in late is in no scene yet, so second must hold back until content, which is
        // already placed, receives it.
        var second = new Entry { Extra = late };
        Scenes.Place(new SceneObject("Second") { Components = { second } });
        host.Frames(2);
        Assert.Equal(0, second.Ready);
        content.Add(late);
        host.Frames(2);
        Assert.Equal(1, second.Ready);
    }

    /// <summary>
    /// 100 / 0.9 = 111.1 makes ten steps of 11.1, and the nine that count move 100.
    /// </summary>
    void Drag(SceneObject panel)
    {
        host.Press(panel);
        // The first of ten steps only begins the drag.
        host.DragBy(0, 100 / 0.9f);
        host.Release();
    }

    sealed class Numbers : RecyclingList<ListParameters, RowHolder>
    {
        protected override void UpdateViewsHolder(RowHolder holder) { }
    }

    sealed class Entry : BaseSceneEntry<Numbers, ListParameters, RowHolder>
    {
        public Numbers? Extra { get; init; }
        public int Ready { get; private set; }

        protected override void InitAdapters()
        {
            base.InitAdapters();
            if (Extra != null)
                _Adapters = [.. _Adapters, Extra];
        }

        protected override void OnAllAdaptersInitialized() => Ready++;
    }
}
