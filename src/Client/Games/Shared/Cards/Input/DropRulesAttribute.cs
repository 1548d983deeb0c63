using System.Reflection;

namespace Quorzel;

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class DropRulesAttribute(string[] modules) : Attribute
{
    internal string[] Modules => modules;

    /// <summary>The table screen that they are for; empty for any.</summary>
    public string Screen { get; init; } = "";

    internal abstract RaycasterGame Create();

    /// <summary>Those of the game that is played, or else of the elder that it derives from.</summary>
    internal static DropRulesAttribute? Find(string module, Game? game, string screen)
    {
        for (var elder = game?.GetType(); elder is not null; elder = elder.BaseType)
        {
            if (Find(elder.Name, screen) is { } found)
                return found;
        }
        return Find(module, screen);
    }

    /// <summary>Rules made for the screen come before those for any.</summary>
    static DropRulesAttribute? Find(string module, string screen) =>
        typeof(DropRulesAttribute)
            .Assembly.GetCustomAttributes<DropRulesAttribute>()
            .Where(rules => rules.Modules.Contains(module) && (rules.Screen == "" || rules.Screen == screen))
            .MaxBy(rules => rules.Screen.Length);
}

/// <summary>
/// Written above the rules, with the games that they serve, as well as all that derive from them:
/// `[assembly: Quorzel.DropRules&lt;TrixRaycaster&gt;("Trix")]`.
/// </summary>
public sealed class DropRulesAttribute<T>(params string[] modules) : DropRulesAttribute(modules)
    where T : RaycasterGame, new()
{
    internal override RaycasterGame Create() => new T();
}
