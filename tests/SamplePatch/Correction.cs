using HarmonyLib;

namespace Quorzel.SamplePatch;

/// <summary>How a patch looks: it names the method that it stands in for.</summary>
[HarmonyPatch("Quorzel.Client.Tests.HotPatches.Mistake", "Answer")]
static class Correction
{
    static bool Prefix(ref string __result)
    {
        __result = "right";
        return false;
    }
}
