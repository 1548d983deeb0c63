/*
 * Reads each project file and fails if it refers to a project outside its allowed list, which may
 * be empty.
 */
using System.Xml.Linq;

namespace Quorzel.Client.Tests.Architecture;

public class SourceTests
{
    [Theory]
    [InlineData("Engine")]
    [InlineData("Rules")]
    [InlineData("Client", "Engine", "Rules")]
    [InlineData("LocalServer", "Rules")]
    public void A_project_uses_only_those_below_it(string project, params string[] allowed)
    {
        var file = XDocument.Load(Repository.Folder("src", project, $"Quorzel.{project}.csproj"));
        // The folder before the file name is taken, so ..\Engine\Quorzel.Engine.csproj gives
        // Engine.
        var used = file.Descendants("ProjectReference").Select(reference => reference.Attribute("Include")!.Value.Split('\\', '/')[^2]);
        Assert.Empty(used.Except(allowed));
    }
}
