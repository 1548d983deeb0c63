/*
 * Checks which static members bring QZ002, by setting each into a class of its own.
 */
namespace Quorzel.Analyzers.Tests;

public class StaticStateTests
{
    /// <summary>
    /// The member to be marked is called x throughout, as the expected text names it. Among
    /// readonly collections the contents count: an empty list is refused, one with elements passes,
    /// and so does a dictionary filled where it is declared. An empty array and an empty dictionary
    /// with Type keys pass as well.
    /// </summary>
    [Theory]
    [InlineData("static int x;", true)]
    [InlineData("static int x { get; set; }", true)]
    [InlineData("public static int x { get; private set; }", true)]
    [InlineData("static event Action? x;", true)]
    [InlineData("static readonly Dictionary<string, int> x = new(StringComparer.Ordinal);", true)]
    [InlineData("static readonly List<int> x = [];", true)]
    [InlineData("const int x = 1;", false)]
    [InlineData("[ThreadStatic] static int x;", false)]
    [InlineData("static int x { get; } = 1;", false)]
    [InlineData("static readonly List<int> x = [1, 2];", false)]
    [InlineData("static readonly Dictionary<string, int> x = new(StringComparer.Ordinal) { [\"a\"] = 1 };", false)]
    [InlineData("static readonly Dictionary<Type, string> x = [];", false)]
    [InlineData("static readonly int[] x = [];", false)]
    [InlineData("static readonly PerRun<int> run = new(() => 1); static int x { get => run.Value; set => run.Value = value; }", false)]
    [InlineData("int x; event Action? Changed;", false)]
    public async Task Refuses_static_state_outside_a_run(string member, bool refused) =>
        Assert.Equal(refused ? ["QZ002 x"] : [], await Snippet.FindingsIn($"class Holder {{ {member} }}"));
}
