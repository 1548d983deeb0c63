using System.Xml.Linq;

namespace Quorzel.Client.Tests.Architecture;

public class SourceTests
{
    const int MostLines = 500;

    static readonly string root = FindRoot();

    [Theory]
    [InlineData("Engine")]
    [InlineData("Rules")]
    [InlineData("Client", "Engine", "Rules")]
    [InlineData("LocalServer", "Rules")]
    public void A_project_uses_only_those_below_it(string project, params string[] allowed)
    {
        var file = XDocument.Load(Path.Combine(root, "src", project, $"Quorzel.{project}.csproj"));
        var used = file.Descendants("ProjectReference").Select(reference => reference.Attribute("Include")!.Value.Split('\\', '/')[^2]);
        Assert.Empty(used.Except(allowed));
    }

    [Fact]
    public void No_file_has_grown_too_long()
    {
        var sources = new[] { "src", "tests" }.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories))
            .Select(path => Path.GetRelativePath(root, path))
            .Where(path => !path.Split(Path.DirectorySeparatorChar).Any(folder => folder is "bin" or "obj"))
            .ToList();
        Assert.NotEmpty(sources);
        var tooLong = sources.FindAll(path => File.ReadLines(Path.Combine(root, path)).Count() > MostLines);
        Assert.Empty(tooLong);
    }

    static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorzel.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The tests run outside the repository");
        return folder;
    }
}
