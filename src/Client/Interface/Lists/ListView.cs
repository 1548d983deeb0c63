using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A list that scrolls, with all that belongs around it:
/// `new ListView("Friends", friends) { Empty = new NothingHere("friends", "friends.none"), Pulled = { Reload } }`.
/// It takes the room that its surroundings leave.
/// </summary>
sealed class ListView : KitObject
{
    /// <summary>What reaches beyond the rows at their sides, such as the mark of the keyboard, is not cut off.</summary>
    const float Overhang = 24;

    public ListView(string name, RecyclingList list)
        : base(name)
    {
        var content = new SceneObject("Content")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
        };
        list.View = Scroll = new ScrollView { Content = content.Transform, Horizontal = false };
        list.Settings.Spacing = Theme.Space.BetweenTargets;
        Component = new ListState { List = list, Loading = LoadingRows.Make() };
        Components.Add(new Image { Color = SKColors.Transparent });
        Components.Add(new RectangleMask { Padding = new(-Overhang, 0) });
        Components.Add(new LayoutElement { FlexibleWidth = 1, FlexibleHeight = 1 });
        Components.Add(Component);
        Components.Add(Scroll);
        Components.Add(list);
        Children.Add(content);
        Children.Add(Component.Loading);
    }

    /// <summary>Code tells it when the items are on their way.</summary>
    public ListState Component { get; }

    public ScrollView Scroll { get; }

    /// <summary>Seen while there are no items.</summary>
    public SceneObject Empty
    {
        set
        {
            Component.Empty = value;
            value.ActiveSelf = false;
            Children.Add(value);
        }
    }

    /// <summary>What pulling the list down does. The note that it goes on ends with the next change of the items.</summary>
    public UiEvent Pulled => (Object.Get<PullToRefresh>() ?? PullToRefresh.Above(this)).Pulled;
}
