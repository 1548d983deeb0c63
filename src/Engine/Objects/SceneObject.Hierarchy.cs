namespace Quorzel.Engine;

public sealed partial class SceneObject
{
    [ReturnsAlive]
    public SceneObject? Parent { get; private set; }

    /// <summary>The scene that holds the object; none while it lies dormant.</summary>
    public Scene? Scene { get; private set; }

    public int ChildCount => Children.Count;

    public SceneObject Root => Parent is null ? this : Parent.Root;

    /// <summary>The place among the siblings; a value out of range is clamped.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            var place = Math.Clamp(value, 0, siblings.Count - 1);
            if (ReferenceEquals(siblings[place], this))
                return;
            siblings.Remove(this);
            siblings.Insert(place, this);
            if (IsAlive)
                GameHost.Current.TreeChanged(Parent);
        }
    }

    List<SceneObject>? Siblings => Parent?.Children.Items ?? Scene?.Items;

    /// <summary>Leaves the object empty, within the call.</summary>
    public void DestroyChildrenNow()
    {
        foreach (var child in Children.ToArray())
            child.DestroyNow();
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsChildOf(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, other))
                return true;
        }
        return false;
    }

    /// <summary>Moves the object below another one, or to the root of its scene. It stays where it is seen, unless told to keep its local pose.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (ReferenceEquals(parent, Parent) || IsDestroyed)
            return;
        if (parent is { IsDestroyed: true })
            throw new InvalidOperationException($"{Name} cannot go below {parent.Name}, which is destroyed");
        if (parent is not null && parent.IsChildOf(this))
            throw new InvalidOperationException($"{Name} cannot go below {parent.Name}, which lies below it");

        var pose = keepWorldPose && Scene is not null ? Transform.World : (System.Numerics.Matrix4x4?)null;
        var scene = parent is null ? Scene : parent.Scene;
        Siblings?.Remove(this);
        if (IsAlive)
            GameHost.Current.TreeChanged(Parent);
        Parent = parent;
        (parent?.Children.Items ?? scene?.Items)?.Add(this);
        Transform.ParentChanged(pose);
        Enter(scene);
    }

    /// <summary>Makes the object a root of the scene.</summary>
    internal void PlaceIn(Scene scene)
    {
        if (ReferenceEquals(Scene, scene) && Parent is null)
            return;
        Siblings?.Remove(this);
        Parent = null;
        scene.Items.Add(this);
        Transform.ParentChanged(null);
        Enter(scene);
    }

    void Enter(Scene? scene)
    {
        var wasAlive = Scene is not null;
        if (!ReferenceEquals(scene, Scene))
        {
            foreach (var item in SelfAndDescendants())
                item.Scene = scene;
        }
        if (scene is null)
        {
            MarkActive(Parent?.IsActive ?? true, []);
            return;
        }
        GameHost.Current.TreeChanged(Parent);
        if (wasAlive)
        {
            RefreshActive();
            return;
        }
        MarkActive(Parent?.IsActive ?? true, []);
        Awaken();
    }

    /// <summary>Destroys the object and all below it inside this call.</summary>
    internal override void Die()
    {
        if (IsDestroyed)
            return;
        foreach (var item in SelfAndDescendants())
        {
            foreach (var component in item.Components.Snapshot())
                component.Die();
        }
        if (IsDestroyed)
            return;
        // What a handler has moved out of the tree meanwhile lives on.
        var gone = SelfAndDescendants();
        Siblings?.Remove(this);
        if (IsAlive)
            GameHost.Current.TreeChanged(Parent);
        Parent = null;
        foreach (var item in gone)
        {
            item.Scene = null;
            item.IsDestroyed = true;
        }
        foreach (var item in gone)
        {
            // Handlers may have added some meanwhile.
            foreach (var component in item.Components.Snapshot())
                component.Die();
            item.RaiseDestroyed();
        }
    }
}
