/*
 * Checks which null tests on engine objects bring the finding QZ001 and which bring none. Each
 * case is one line of C#, which InMethod sets into a method of a small class and Snippet compiles
 * and runs the rules on. The first theory expects exactly one finding, with the text it marks; the
 * second expects none at all. What decides is often where a value came from and whether it has
 * been kept since.
 */
namespace Quorzel.Analyzers.Tests;

public class DestroyedObjectsTests
{
    /// <summary>
    /// The marked text is the tested expression as written, "kept" unless a case names another. In
    /// the last case the test stands before the await, yet the loop comes round to it again after
    /// the await, with the same object.
    /// </summary>
    [Theory]
    [InlineData("_ = kept is null;")]
    [InlineData("_ = kept is not null;")]
    [InlineData("_ = kept is { };")]
    [InlineData("_ = kept is { IsActive: true };")]
    [InlineData("_ = kept is SceneObject same;")]
    [InlineData("_ = kept is EngineObject { Name: \"\" };")]
    [InlineData("_ = kept switch { null => 1, _ => 2 };")]
    [InlineData("kept?.Destroy();")]
    [InlineData("_ = kept ?? Make();")]
    [InlineData("kept ??= Make();")]
    [InlineData("_ = this is { kept: null };")]
    [InlineData("_ = (Current as SceneObject)?.Name;", "Current as SceneObject")]
    [InlineData("argument?.Destroy();", "argument")]
    [InlineData("_ = generic is null;", "generic")]
    [InlineData("all[0]?.Destroy();", "all[0]")]
    [InlineData("all.Find(item => item.IsActive)?.Destroy();", "all.Find(item => item.IsActive)")]
    [InlineData("_ = all.Where(item => item.IsActive).FirstOrDefault() is null;", "all.Where(item => item.IsActive).FirstOrDefault()")]
    [InlineData("if (byName.TryGetValue(\"x\", out var named)) named?.Destroy();", "named")]
    [InlineData("foreach (var item in all) item?.Destroy();", "item")]
    [InlineData("var old = kept; old?.Destroy();", "old")]
    [InlineData("var made = Make(); Later(() => made?.Destroy());", "made")]
    [InlineData("var made = Make(); await Task.Yield(); made?.Destroy();", "made")]
    [InlineData("var made = Make(); while (true) { made?.Destroy(); await Task.Yield(); }", "made")]
    public async Task Refuses_a_bare_null_test_on_what_may_be_destroyed(string line, string marked = "kept") =>
        Assert.Equal([$"QZ001 {marked}"], await Snippet.FindingsIn(InMethod(line)));

    /// <summary>
    /// Several cases mirror refused ones: a local made after one await and tested before the next
    /// passes, and so does one made inside the lambda or anew in each round of the loop. A plain
    /// string is no engine object, so its test passes too.
    /// </summary>
    [Theory]
    [InlineData("_ = kept == null || kept.OrNull()?.Name is null || (kept.OrNull() ?? Make()) is null;")]
    [InlineData("_ = Current is SceneObject;")]
    [InlineData("_ = Current is SceneObject { IsActive: true };")]
    [InlineData("if (kept.OrNull() is { } alive) alive?.Destroy();")]
    [InlineData("if (Scenes.Find(\"x\") is null) Make()?.Destroy();")]
    [InlineData("var found = argument!.GetInChildren<Component>(); if (found is null) return; found?.Destroy();")]
    [InlineData("_ = Resources.Load<Template>(\"x\")?.Create();")]
    [InlineData("_ = argument!.Parent?.Name; argument.Children.FirstOrDefault()?.Destroy();")]
    [InlineData("_ = argument!.GetAllInChildren<Component>().FirstOrDefault()?.Name;")]
    [InlineData("await Task.Yield(); var made = Make(); made?.Destroy(); await Task.Yield();")]
    [InlineData("Later(() => { var made = Make(); made?.Destroy(); });")]
    [InlineData("foreach (var name in new[] { \"x\" }) { var made = Make(); made?.Destroy(); await Task.Yield(); }")]
    [InlineData("_ = text?.Length ?? 0;")]
    public async Task Lets_pass_what_is_fresh_or_asked_rightly(string line) => Assert.Empty(await Snippet.FindingsIn(InMethod(line)));

    /// <summary>
    /// The members give the cases something of each kind to test: field, property, list,
    /// dictionary, parameter and type parameter. Run is async so that a line may await.
    /// </summary>
    static string InMethod(string line) =>
        $$"""
            class Screen
            {
                SceneObject? kept;
                string? text;
                readonly List<SceneObject> all = [];
                readonly Dictionary<string, SceneObject> byName = [];
                EngineObject? Current { get; set; }
                SceneObject? Make() => null;
                void Later(Action action) { }
                async Task Run<T>(SceneObject? argument, T? generic) where T : Component
                {
                    {{line}}
                }
            }
            """;
}
