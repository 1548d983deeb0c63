namespace Quorzel.Testing;

/// <summary>How thoroughly to try what depends on chance: a little each time, for long with <c>./test --soak</c>.</summary>
public static class Soak
{
    public static bool IsAsked { get; } = Environment.GetEnvironmentVariable("TESTS_SOAK") == "1";

    public static int Times(int usually, int whenSoaking) => IsAsked ? whenSoaking : usually;
}
