using System.Reflection;

namespace Quorzel.Engine;

/// <summary>Which frame hooks each component class overrides, so that the others are never called.</summary>
static class HookTable
{
    static readonly Dictionary<Type, Hook[]> overridden = [];

    static readonly (Hook Hook, string Method)[] frameHooks =
    [
        (Hook.FixedStep, "FixedStep"),
        (Hook.Step, "Step"),
        (Hook.LateStep, "LateStep"),
        (Hook.Paused, "WhenPaused"),
        (Hook.FocusChanged, "WhenFocusChanged"),
        (Hook.Quitting, "WhenQuitting"),
    ];

    public static Hook[] Of(Type type)
    {
        if (!overridden.TryGetValue(type, out var hooks))
            overridden[type] = hooks = [.. frameHooks.Where(hook => Overrides(type, hook.Method)).Select(hook => hook.Hook)];
        return hooks;
    }

    static bool Overrides(Type type, string method)
    {
        for (var at = type; at != typeof(Component); at = at.BaseType!)
        {
            if (
                at.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly) is
                { IsVirtual: true }
            )
                return true;
        }
        return false;
    }
}
