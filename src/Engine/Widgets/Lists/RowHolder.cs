namespace Quorzel.Engine;

/// <summary>One row on the screen, with the parts of it that change from item to item.</summary>
public class RowHolder
{
    public SceneObject Root { get; private set; } = null!;

    /// <summary>The item shown; −1 while the row waits for one.</summary>
    public int ItemIndex { get; internal set; } = -1;

    /// <summary>What it is a copy of.</summary>
    public SceneObject? Template { get; private set; }

    /// <summary>The item has changed since it was bound.</summary>
    internal bool IsOutdated { get; set; }

    internal bool HasNewNeighbour { get; set; }

    /// <summary>Makes the row and finds its parts.</summary>
    public void Init(SceneObject template, SceneObject content, int itemIndex)
    {
        ItemIndex = itemIndex;
        Template = template;
        Root = template.Copy(content);
        Root.SetActive(true);
        CollectViews();
    }

    protected virtual void CollectViews() { }
}

/// <summary>Tells a list that a row has got another height.</summary>
sealed class RowSize : Component
{
    public Action? Changed { get; set; }

    protected override void WhenResized() => Changed?.Invoke();
}
