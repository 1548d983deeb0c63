/*
 * Searches the client's sources for literal resource paths and fails with the file and path of
 * those that Resources cannot find. The client is loaded first, because the paths of registered
 * templates count beside the folders in assets. Named gathers the candidates by regular
 * expressions, and those that pick out a path pass over a literal followed by a plus sign, as it
 * is only the beginning of one.
 */
using System.Text.RegularExpressions;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Architecture;

public partial class ResourcePathTests
{
    /// <summary>A misspelt path gives none without a word.</summary>
    [Fact]
    public void Every_path_that_the_code_names_leads_somewhere()
    {
        using var host = new TestHost();
        ClientStart.Load(host.Engine);
        // A literal found by Paths counts only if its first part is in this set, which keeps other
        // texts with slashes out.
        var folders = Directory
            .EnumerateDirectories(Repository.Folder("assets"))
            .Select(Path.GetFileName)
            .Concat(Resources.TemplatePaths.Select(path => path.Split('/')[0]))
            .ToHashSet();
        var missing = Repository
            .Sources("src/Client")
            .SelectMany(file =>
                Named(Repository.Code(file), folders)
                    .Where(path => !Resources.Exists(path))
                    .Select(path => $"{Path.GetFileName(file)}: {path}")
            )
            .Distinct()
            .ToList();
        Assert.True(missing.Count == 0, string.Join("\n", missing));
    }

    /// <summary>What is loaded or shown as a template, icons by their names, and every literal that begins like a path.</summary>
    static IEnumerable<string> Named(string source, HashSet<string?> folders) =>
        Loads()
            .Matches(source)
            .Select(match => match.Groups[1].Value)
            .Concat(Icons().Matches(source).Select(match => "Icons/" + match.Groups[1].Value))
            .Concat(
                Paths()
                    .Matches(Sounds().Replace(source, ""))
                    .Where(match => folders.Contains(match.Groups[2].Value))
                    .Select(match => match.Groups[1].Value)
            );

    [GeneratedRegex("""(?:\bLoad<\w+>\(|Template(?:Path)? =)\s*"([^"]+)"(?!\s*\+)""")]
    private static partial Regex Loads();

    /// <summary>
    /// Both new Icon("close") and new IconButton("Forget", "close") give close, which Named turns
    /// into Icons/close.
    /// </summary>
    [GeneratedRegex("""(?:\bIcon =|\bnew Icon\(|\b(?:IconButton|Tile)\(\s*"\w+",)\s*"([^"]+)"(?!\s*\+)""")]
    private static partial Regex Icons();

    /// <summary>They have folders of their own, and may be missing.</summary>
    [GeneratedRegex("""\bPlaySound\([^;]*;""")]
    private static partial Regex Sounds();

    /// <summary>
    /// In "Scenes/Visitors" the first group is the whole path and the second is Scenes; a literal
    /// right after a dollar sign is skipped.
    /// </summary>
    [GeneratedRegex("""(?<!\$)"(([A-Z]\w*)(?:/[\w .-]+)+)"(?!\s*\+)""")]
    private static partial Regex Paths();
}
