namespace Quorzel.Engine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    [ReturnsAlive]
    public IReadOnlyList<SceneObject> Roots => Items;

    internal List<SceneObject> Items { get; } = [];
}
