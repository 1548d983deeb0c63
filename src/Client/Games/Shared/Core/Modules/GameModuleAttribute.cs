using System.Reflection;
using SkiaSharp;

namespace Quorzel.Games.Core;

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class GameModuleAttribute : Attribute
{
    /// <summary>Every game that can be played, by name.</summary>
    internal static IReadOnlyList<GameModuleAttribute> All { get; } =
    [
        .. typeof(GameModuleAttribute)
            .Assembly.GetCustomAttributes<GameModuleAttribute>()
            .OrderBy(module => module.Name, StringComparer.Ordinal),
    ];

    /// <summary>Of the plate behind its picture.</summary>
    public uint Colour { get; init; }

    internal abstract string Name { get; }

    /// <summary>What home and lists show of it; none only until somebody has drawn it.</summary>
    internal Sprite? Picture => Resources.Load<Sprite>("GameIcons/" + Name);

    internal SKColor Plate => new(Colour);

    internal abstract Game Create();
}

/// <summary>
/// Enters a game, written above its class: `[assembly: GameModule&lt;Vavader&gt;(Colour = 0xFF0E4A45)]`. The server knows
/// the game by the name of the class.
/// </summary>
public sealed class GameModuleAttribute<T> : GameModuleAttribute
    where T : Game, new()
{
    internal override string Name => typeof(T).Name;

    internal override Game Create() => new T();
}
