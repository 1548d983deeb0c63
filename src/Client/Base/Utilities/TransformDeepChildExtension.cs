namespace Quorzel;

public static class TransformDeepChildExtension
{
    /// <summary>A child of that name or path if there is one, else the first one below the children.</summary>
    public static SceneObject? FindDeepChild(this SceneObject aParent, string aName)
    {
        if (aParent.Find(aName) is { } direct)
            return direct;
        foreach (var child in aParent.Children)
        {
            if (child.FindDeepChild(aName) is { } found)
                return found;
        }
        return null;
    }

    public static Transform? FindDeepChild(this Transform aParent, string aName) => aParent.Object.FindDeepChild(aName)?.Transform;

    /// <summary>Destroys what lies directly below the descendant of that name, which itself stays.</summary>
    public static void ClearDeepChild(this SceneObject aParent, string aName)
    {
        if (aParent.FindDeepChild(aName) is not { } emptied)
            return;
        foreach (var child in emptied.Children)
            child.Destroy();
    }

    /// <summary>The first one on a direct child, not on the object itself or deeper.</summary>
    public static T? FindComponentInChildrenOnly<T>(this SceneObject parent)
        where T : class
    {
        foreach (var child in parent.Children)
        {
            if (child.Get<T>() is { } found)
                return found;
        }
        return null;
    }
}
