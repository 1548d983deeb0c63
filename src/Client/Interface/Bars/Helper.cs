namespace Quorzel;

/// <summary>Tells what of the interface the pointer is over.</summary>
public static class Helper
{
    public static bool ClickingOnElement(SceneObject target) => ClickingOnElements([target]);

    public static bool ClickingOnElements(List<SceneObject> targets) =>
        HitTest.All(Pointer.Position).Exists(hit => CheckElements(hit.Object, targets));

    public static bool CheckElements(SceneObject element, List<SceneObject> elements) => elements.Contains(element);
}
