namespace Quorzel.Engine;

/// <summary>Builds the tree of a screen, popup or widget with nested initialisers.</summary>
public interface ITemplate
{
    static abstract SceneObject Build();
}

/// <summary>A tree that can be created any number of times, registered under its resource path.</summary>
public sealed class Template : EngineObject
{
    readonly Func<SceneObject> build;

    public Template(string path, Func<SceneObject> build)
    {
        Path = path;
        Name = path[(path.LastIndexOf('/') + 1)..];
        this.build = build;
    }

    public string Path { get; }

    /// <summary>
    /// Creates the tree and brings it to life: when this returns, each active component was created and enabled,
    /// and none has started. Without a parent it becomes a root of the active scene.
    /// </summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var made = Build();
        made.Name = Name + "(Clone)";
        if (parent == null)
            Scenes.Place(made);
        else
            made.SetParent(parent, keepWorldPose: false);
        return made;
    }

    /// <summary>Builds the tree and leaves it dormant.</summary>
    public SceneObject Build()
    {
        var made = build();
        made.Name = Name;
        return made;
    }
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
    internal abstract SceneObject Build();
}

/// <summary>Written above the class: `[assembly: Template&lt;HomeScreen&gt;("Scenes/Home")]`. A class may have several paths.</summary>
public sealed class TemplateAttribute<T>(string path) : TemplateAttribute(path)
    where T : ITemplate
{
    internal override SceneObject Build() => T.Build();
}
