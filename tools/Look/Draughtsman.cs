/*
 * Turns a request into PNG files, or into a printed list of the paths that can be drawn. For each
 * language and path it starts a new in-memory host, shows the content, steps a manual clock frame
 * by frame and then saves the window. Draw counts the drawings that failed and returns 1 if there
 * were any.
 */
using Quorzel.Shell;

namespace Quorzel.Look;

/// <summary>Draws templates without a display, each in an engine of its own.</summary>
static class Draughtsman
{
    const double FrameTime = 1 / 60.0;

    public static int Draw(LookRequest request)
    {
        if (request.IsList)
        {
            using var host = Start(request);
            foreach (var path in Resources.TemplatePaths.Concat(Samples.All.Keys))
                Console.WriteLine(path);
            return 0;
        }
        var failed = 0;
        foreach (var language in request.Languages)
        {
            foreach (var path in request.IsAll ? AllPaths(request) : [request.Path!])
            {
                // With --all the path becomes folders below the language, such as
                // FOLDER/English/Samples/toast.png; a single drawing without a given name keeps
                // only the last part, toast.png.
                var file = request.IsAll
                    ? Path.Combine(request.Out!, language, path + ".png")
                    : request.Out ?? path[(path.LastIndexOf('/') + 1)..] + ".png";
                failed += DrawOne(request, path, language, file) ? 0 : 1;
            }
        }
        return failed == 0 ? 0 : 1;
    }

    static List<string> AllPaths(LookRequest request)
    {
        using var host = Start(request);
        // Copied into a list, so that nothing is read from the host after it is disposed here.
        return [.. Resources.TemplatePaths, .. Samples.All.Keys];
    }

    /// <summary>A template that can't be built, such as one that needs a table, keeps no other from being drawn.</summary>
    static bool DrawOne(LookRequest request, string path, string language, string file)
    {
        // Only --all turns an exception into a failed drawing; for a single path it goes on to the
        // caller.
        try
        {
            return DrawInHost(request, path, language, file);
        }
        catch (Exception exception) when (request.IsAll)
        {
            Console.Error.WriteLine($"{path}: {exception}");
            return false;
        }
    }

    static bool DrawInHost(LookRequest request, string path, string language, string file)
    {
        using var host = Start(request, language);
        if (Samples.All.TryGetValue(path, out var sample))
        {
            Samples.Show(sample);
        }
        else if (TableSample.At(path) is { } table)
        {
            Samples.Show(() => table.Open());
        }
        else if (Resources.Load<Template>(path) is { } template)
        {
            // Nobody answers: what a screen asks for, its sample gives it.
            ((ScriptedWeb)host.Platform.Web).Answer = _ => ScriptedWeb.Text("", 404);
            SampleScreen.Show(template);
        }
        else
        {
            Console.Error.WriteLine($"There is no template {path} (./look --list names them)");
            return false;
        }
        var clock = (ManualClock)host.Clock;
        // One second gives about 60 steps of the manual clock, however long they really take; zero
        // seconds adds no frame here.
        for (var time = 0.0; time < request.Seconds; time += FrameTime)
        {
            clock.Advance(FrameTime);
            host.Frame();
        }
        ((MemoryWindow)host.Window).SavePng(file);
        Console.WriteLine(file);
        return true;
    }

    /// <summary>
    /// The caller owns the host and disposes it. The language is stored before anything is shown.
    /// </summary>
    static GameHost Start(LookRequest request, string language = "Arabic")
    {
        var platform = Platform.InMemory(request.Size.Width, request.Size.Height);
        var host = new GameHost(platform);
        ClientStart.Load(host);
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        return host;
    }
}
