using System.Collections;

namespace Quorzel.Engine;

/// <summary>An object's components in order. Adding one to a living object creates and enables it at once.</summary>
public sealed class ComponentList : IEnumerable<Component>
{
    readonly SceneObject owner;
    Component[] items = [];

    internal ComponentList(SceneObject owner) => this.owner = owner;

    public int Count => items.Length;

    public Component this[int index] => items[index];

    public void Add(Component component)
    {
        component.Attach(owner);
        items = [.. items, component];
        if (!owner.IsAlive)
            return;
        GameHost.Current.TreeChanged();
        if (owner.IsActive)
            component.Create();
        component.SyncEnabled();
    }

    /// <summary>The first component of the class, its subclasses or the interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in items)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The array is replaced and never changed, so it may be walked while components come and go.</summary>
    internal Component[] Snapshot() => items;

    internal void Forget(Component component)
    {
        items = Array.FindAll(items, item => !ReferenceEquals(item, component));
        GameHost.Current.TreeChanged();
    }

    public IEnumerator<Component> GetEnumerator() => ((IEnumerable<Component>)items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
