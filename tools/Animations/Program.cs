using System.Text.Json.Nodes;
using Quorzel.Animations;

var assets = args.FirstOrDefault() ?? "assets";

foreach (var tab in new[] { "store", "games", "home", "clubs", "events" })
    Write($"Tabs/{tab}", Tab.Draw(Icon(tab), Icon("lock")));
Write("Loading", Moments.Loading());
Write("Searching", Moments.Searching(Icon("games")));
Write("New", Moments.New());
Write("Win", Moments.Win(Icon("crown")));
File.WriteAllText(Path.Combine(assets, "Skeletons", "RadioWaves.json"), RadioWaves.Draw().ToJsonString() + "\n");

Outline Icon(string name) => Outline.Read(Path.Combine(assets, "Icons", name + ".svg"));

void Write(string name, JsonObject animation)
{
    var path = Path.Combine(assets, "Animations", name + ".json");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    File.WriteAllText(path, animation.ToJsonString() + "\n");
}
