using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Storage;

namespace Quorzel.LocalServer.Tests;

public sealed class KeptFilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_cannot_be_written_keeps_nothing_else_from_the_disk_and_whatever_is_written_can_be_read()
    {
        var deep = new JObject();
        for (var i = 0; i < 100; i++)
            deep = new() { ["in"] = deep };
        var failures = new List<Exception>();
        var files = new KeptFiles(folder, failures.Add);
        files.Note("first.json", new List<string> { "one" });
        files.Note(new string('0', 300) + ".json", new List<string> { "lost" });
        files.Note("last.json", deep);
        files.Write();
        Assert.Single(failures);
        Assert.False(files.HasFailed || files.HasChanged);

        var next = new KeptFiles(folder, failures.Add);
        Assert.Equal(["one"], next.Read<List<string>>("first.json"));
        Assert.True(JToken.DeepEquals(deep, next.Read<JObject>("last.json")));
    }
}
