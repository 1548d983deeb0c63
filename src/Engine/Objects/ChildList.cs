using System.Collections;

namespace Quorzel.Engine;

/// <summary>An object's children in order, inactive ones included.</summary>
public sealed class ChildList : IReadOnlyList<SceneObject>
{
    readonly SceneObject owner;

    internal ChildList(SceneObject owner) => this.owner = owner;

    internal List<SceneObject> Items { get; } = [];

    public int Count => Items.Count;

    public SceneObject this[int index] => Items[index];

    /// <summary>Puts an object last among the children, with its local pose as it is.</summary>
    public void Add(SceneObject child) => child.SetParent(owner, keepWorldPose: false);

    public List<SceneObject>.Enumerator GetEnumerator() => Items.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
