using System.Diagnostics.CodeAnalysis;

namespace Quorzel.Engine;

/// <summary>Searches start at the object itself and go depth first; inactive objects only on request.</summary>
public sealed partial class SceneObject
{
    public T? Get<T>()
        where T : class => Components.Get<T>();

    public bool TryGet<T>([NotNullWhen(true)] out T? found)
        where T : class => (found = Get<T>()) is not null;

    /// <summary>The component of that class, added if the object has none.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        Components.Add(component);
        return component;
    }

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The nearest one on the object or above it.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>A descendant by its path of names, such as "Header/Title", active or not.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in Children)
        {
            if (child.Name != name)
                continue;
            if (slash < 0)
                return child;
            if (child.Find(path[(slash + 1)..]) is { } found)
                return found;
        }
        return null;
    }

    void CollectInChildren<T>(List<T> into, bool includeInactive)
        where T : class
    {
        if (!includeInactive && !IsActive)
            return;
        foreach (var component in Components.Snapshot())
        {
            if (component is T found)
                into.Add(found);
        }
        foreach (var child in Children)
            child.CollectInChildren(into, includeInactive);
    }
}
