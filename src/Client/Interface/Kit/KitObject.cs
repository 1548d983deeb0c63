using System.Diagnostics.CodeAnalysis;

namespace Quorzel.Interface;

/// <summary>
/// An object of a template that comes with all its parts. It is written like any other, and may be placed, given
/// further components and named by its component: `new DesignButton("Join") { Term = "confirm", Clicked = { Join } }`.
/// </summary>
[Copied]
abstract class KitObject(string name)
{
    public SceneObject Object { get; } = new(name);

    public Transform Transform => Object.Transform;

    public ComponentList Components => Object.Components;

    public ChildList Children => Object.Children;

    [return: NotNullIfNotNull(nameof(item))]
    public static implicit operator SceneObject?(KitObject? item) => item?.Object;
}
