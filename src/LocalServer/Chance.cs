namespace Quorzel.LocalServer;

static class Chance
{
    /// <summary>Without a seed nobody can tell from what he has seen what comes next: it begins with far more than a number.</summary>
    public static Random From(int? seed) =>
#pragma warning disable RS0030 // Tests give a seed.
        seed is { } number ? new(number) : new();
#pragma warning restore RS0030
}
