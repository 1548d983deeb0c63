namespace Quorzel.Games.Core;

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class GameModuleAttribute : Attribute
{
    internal abstract string Name { get; }
    internal abstract Game Create();
}

/// <summary>
/// Enters a game, written above its class: `[assembly: GameModule&lt;Vavader&gt;]`. The server knows the game by the
/// name of the class.
/// </summary>
public sealed class GameModuleAttribute<T> : GameModuleAttribute where T : Game, new()
{
    internal override string Name => typeof(T).Name;
    internal override Game Create() => new T();
}
