using Microsoft.CodeAnalysis;

namespace Quorzel.Analyzers;

/// <summary>Where a file of the client lies, as its path tells.</summary>
sealed record Place
{
    static readonly string[] floors = ["Base", "Interface", "Shell", "Shared", "Games", "Features", "Start"];

    readonly int floor;

    Place(string[] folders, int floor)
    {
        this.floor = floor;
        Home = floors[floor] is "Games" or "Features" && folders.Length > 1 ? $"{folders[0]}/{folders[1]}" : folders[0];
        IsGame = floors[floor] == "Games" && folders.Length > 1 && folders[1] != "Shared";
        IsData = folders.Contains("Models");
        IsInner = floors[floor] == "Features" && folders.Length > 2 && folders[2] is not ("Models" or "State");
    }

    /// <summary>The floor, or on it the game or feature.</summary>
    public string Home { get; }

    public bool IsGame { get; }

    public bool IsData { get; }

    /// <summary>Behind the face of its feature.</summary>
    public bool IsInner { get; }

    public bool IsBase => floor == 0;

    public bool MayNameAll => floor == floors.Length - 1;

    public bool IsBelow(Place other) => floor < other.floor;

    public static Place? Of(SyntaxTree file)
    {
        const string client = "/src/Client/";
        var path = file.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(client, StringComparison.Ordinal);
        if (start < 0)
            return null;
        var parts = path.Substring(start + client.Length).Split('/');
        var floor = Array.IndexOf(floors, parts[0]);
        return floor < 0 ? null : new(parts.Take(parts.Length - 1).ToArray(), floor);
    }
}
