using System.Reflection;
using System.Security.Cryptography;
using HarmonyLib;

namespace Quorzel;

/// <summary>Applies an assembly to the running program.</summary>
public interface IPatchRuntime
{
    void Apply(byte[] assembly);
}

/// <summary>Replaces the methods that the assembly's classes name by their `HarmonyPatch` attributes.</summary>
sealed class MethodPatches : IPatchRuntime
{
    readonly HashSet<string> applied = [];

    public void Apply(byte[] assembly)
    {
        // The start comes by again with each change of language.
        var name = Convert.ToHexStringLower(SHA256.HashData(assembly));
        if (applied.Contains(name))
            return;
        new Harmony(name).PatchAll(Assembly.Load(assembly));
        applied.Add(name);
    }
}
