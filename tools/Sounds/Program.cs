/*
 * Renders the takes of three catalogues and writes each as an Ogg file, keeping those whose name
 * starts with the first argument; without one, all are made.
 */
using Quorzel.Engine;
using Quorzel.Sounds;

// "Emotes/" makes those alone.
var beginning = args.FirstOrDefault() ?? "";
foreach (var (name, take) in Recipes.All.Where(recipe => recipe.Name.StartsWith(beginning, StringComparison.Ordinal)))
    Write(Path.Combine("assets", "Sounds", name + ".ogg"), take);
// The "Songs/" prefix serves only for the match; the file itself lands in the Radio folder.
foreach (var (file, title, artist, take) in Songs.All.Where(song => $"Songs/{song.File}".StartsWith(beginning, StringComparison.Ordinal)))
    Write(Path.Combine("src", "LocalServer", "Radio", file + ".ogg"), take, title, artist);
foreach (var (file, take) in VoiceMessages.All.Where(message => $"Talk/{message.File}".StartsWith(beginning, StringComparison.Ordinal)))
    Write(Path.Combine("src", "LocalServer", "Talk", file + ".ogg"), take);

static void Write(string path, Take take, string? title = null, string? artist = null)
{
    // Names such as "InGame/turn" hold a folder, which has to exist before the file is written.
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    File.WriteAllBytes(path, OggFile.Encode(take.Finish(), Take.Rate, title, artist));
    Console.WriteLine($"{Path.GetFileName(path), -34}{take.Seconds * 1000, 5:0} ms");
}
