namespace Quorzel.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Copies this object like a template, its own active flag included, and brings the copy to life below the
    /// parent, or beside the original when none is given.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = new ObjectCopier().CopyTree(this);
        copy.Name = Name + "(Clone)";
        if ((parent.OrNull() ?? Parent) is { } place)
            copy.SetParent(place, keepWorldPose: false);
        else if (Scene is { } scene)
            copy.PlaceIn(scene);
        return copy;
    }
}
