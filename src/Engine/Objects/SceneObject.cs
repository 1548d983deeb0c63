namespace Quorzel.Engine;

/// <summary>
/// A named node of the scene tree. Built with nested initialisers it lies dormant; it comes alive when it is
/// placed in a scene or under a living parent.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    /// <summary>The layer number of the interface.</summary>
    public const int InterfaceLayer = 5;

    bool activeSelf = true;

    public SceneObject(string name = "Object")
    {
        Name = name;
        Transform = new Transform(this);
        Components = new ComponentList(this);
        Children = new ChildList(this);
    }

    public Transform Transform { get; }

    [ReturnsAlive]
    public ComponentList Components { get; }

    [ReturnsAlive]
    public ChildList Children { get; }

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>Told when the object is destroyed, even if it was never active.</summary>
    public event Action<SceneObject>? Destroyed;

    /// <summary>The object's own switch; see also <see cref="IsActive"/>.</summary>
    public bool ActiveSelf
    {
        get => activeSelf;
        set => SetActive(value);
    }

    /// <summary>Active together with all its parents.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>Part of a scene, and not destroyed.</summary>
    public bool IsAlive => Scene is not null && !IsDestroyed;

    internal Stage Stage =>
        IsDestroyed ? Stage.Dead
        : Scene is null ? Stage.Unborn
        : Stage.Enabled;

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed)
            return;
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>Recomputes who is active below here, then tells their components: parents first, in order.</summary>
    void RefreshActive()
    {
        var changed = new List<SceneObject>();
        MarkActive(Parent?.IsActive ?? true, changed);
        if (changed.Count == 0 || !IsAlive)
            return;
        GameHost.Current.TreeChanged(Parent);
        foreach (var item in changed)
            item.SyncComponents();
    }

    void MarkActive(bool parentActive, List<SceneObject> changed)
    {
        var active = parentActive && activeSelf;
        if (IsActive == active)
            return;
        IsActive = active;
        changed.Add(this);
        foreach (var child in Children)
            child.MarkActive(active, changed);
    }

    /// <summary>Creates components first shown here and enables or disables the rest. Handlers may change the tree.</summary>
    void SyncComponents()
    {
        foreach (var component in Components.Snapshot())
        {
            if (!IsAlive)
                return;
            if (component.Stage == Stage.Dead)
                continue;
            if (IsActive)
                component.Create();
            else
                component.StopRoutines();
            component.SyncEnabled();
        }
    }

    /// <summary>Brings the subtree to life: each active component is created and enabled before this returns.</summary>
    void Awaken()
    {
        foreach (var item in SelfAndDescendants())
        {
            if (item.IsActive)
                item.SyncComponents();
        }
    }

    /// <summary>This object and all below it, parents before children, siblings in order; a list of its own.</summary>
    public List<SceneObject> SelfAndDescendants()
    {
        var all = new List<SceneObject>();
        Collect(this, all);
        return all;

        static void Collect(SceneObject item, List<SceneObject> into)
        {
            into.Add(item);
            foreach (var child in item.Children)
                Collect(child, into);
        }
    }

    /// <summary>Tells the components, and the layout, that the rectangle has another size.</summary>
    internal void Resized()
    {
        if (!IsAlive || !IsActive)
            return;
        foreach (var component in Components.Snapshot())
        {
            if (component.Stage == Stage.Enabled)
                component.Call(Hook.Resized);
        }
        GameHost.Current.Layout.Resized(this);
    }

    void RaiseDestroyed()
    {
        var listeners = Destroyed;
        Destroyed = null;
        Guard.Raise(listeners, this);
    }
}
