using System.Reflection;

namespace Quorzel.Engine;

/// <summary>Has something to do before anything else of the application runs.</summary>
[EnteredBy("AtLoad")]
public interface IAtLoad
{
    static abstract void AtLoad();
}

/// <summary>Has something to do after all of <see cref="IAtLoad"/>, before the first scene.</summary>
[EnteredBy("BeforeFirstScene")]
public interface IBeforeFirstScene
{
    static abstract void BeforeFirstScene();
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class LoadHookAttribute : Attribute
{
    internal abstract int Order { get; }
    internal abstract void Run();
}

/// <summary>Written above the class: `[assembly: AtLoad&lt;SettingsReducer&gt;]`.</summary>
public sealed class AtLoadAttribute<T> : LoadHookAttribute
    where T : IAtLoad
{
    internal override int Order => 0;

    internal override void Run() => T.AtLoad();
}

/// <summary>Written above the class: `[assembly: BeforeFirstScene&lt;SettingsState&gt;]`.</summary>
public sealed class BeforeFirstSceneAttribute<T> : LoadHookAttribute
    where T : IBeforeFirstScene
{
    internal override int Order => 1;

    internal override void Run() => T.BeforeFirstScene();
}

public sealed partial class GameHost
{
    /// <summary>Runs the load hooks of the application's assemblies, once a run.</summary>
    public void Load(params Assembly[] assemblies)
    {
        var hooks = assemblies.SelectMany(AssemblyNotes.Of<LoadHookAttribute>).OrderBy(hook => hook.Order);
        foreach (var hook in hooks)
            Guard.Run(hook.Run);
    }
}
