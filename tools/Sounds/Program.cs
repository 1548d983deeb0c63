using Quorzel.Sounds;

var folder = args.FirstOrDefault() ?? Path.Combine("assets", "Sounds");
foreach (var (name, take) in Recipes.All)
{
    var path = Path.Combine(folder, name + ".ogg");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    File.WriteAllBytes(path, OggFile.Encode(take.Finish(), Take.Rate));
    Console.WriteLine($"{name,-34}{take.Seconds * 1000,5:0} ms");
}
