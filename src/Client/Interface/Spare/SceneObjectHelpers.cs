namespace Quorzel;

public static class SceneObjectHelpers
{
    /// <summary>The first direct child of exactly that name.</summary>
    public static SceneObject? GetChildByName(this SceneObject parent, string childName) =>
        parent.Children.FirstOrDefault(child => child.Name == childName);

    public static Transform? GetChildByName(this Transform parent, string childName) => parent.Object.GetChildByName(childName)?.Transform;

    /// <summary>The direct children with one of the names, in their own order.</summary>
    public static List<SceneObject> GetChildrenByName(this SceneObject parent, params string[] names) =>
        parent.Children.Where(child => names.Contains(child.Name)).ToList();
}

public static class TransformExtensions
{
    /// <summary>So many levels up, or the root if there are not as many.</summary>
    public static Transform GetNthParent(this Transform transform, int n)
    {
        while (n-- > 0 && transform.Parent is { } parent)
            transform = parent;
        return transform;
    }
}
