using Quorzel.Engine;

// Reads the SVG files of a folder ahead, so that the program need not: drawings FOLDER INTO
if (args is not [var folder, var into])
{
    Console.Error.WriteLine("drawings FOLDER INTO");
    return 2;
}
foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
{
    var made = Path.Combine(into, Path.ChangeExtension(Path.GetRelativePath(folder, file), SvgPicture.ReadAhead));
    if (File.GetLastWriteTimeUtc(made) > File.GetLastWriteTimeUtc(file))
        continue;
    Directory.CreateDirectory(Path.GetDirectoryName(made)!);
    using var drawing = File.OpenRead(file);
    // Published by an earlier version.
    File.Delete(Path.ChangeExtension(made, ".svg"));
    File.WriteAllBytes(made, SvgPicture.Record(drawing));
}
return 0;
