using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Shows what the client has logged since the table was opened, the newest first and without secrets.</summary>
sealed partial class LogViewer : Component
{
    const int MostLines = 300,
        LongestLine = 600;
    const float Height = 1100,
        WideHeight = 560;

    readonly ConcurrentQueue<string> news = new();
    readonly Queue<string> lines = new();

    public required Label text { get; init; }

    public static SceneObject Build()
    {
        var list = new ScrollingText("Lines");
        list.Transform.Fill();
        list.Transform.SizeDelta = new(-2 * Theme.Space.Inside);
        var log = new SceneObject("Log")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchoredPosition = TableLayout.Current.Cloth.Middle,
                Size = new(Theme.PopupWidth, TableLayout.Current.IsWide ? WideHeight : Height),
            },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = short.MaxValue,
                },
                new RayTester(),
                Theme.Popup.Image(Theme.Radius.Panel),
            },
            Children = { list },
        };
        var close = new IconButton("CloseLog", "close")
        {
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                Pivot = new(1, 1),
            },
        };
        close.Clicked.Add(() => log.SetActive(false));
        log.Children.Add(close);
        return new SceneObject("LogViewer") { Components = { new LogViewer { text = list.Label } }, Children = { log } };
    }

    /// <summary>Whoever looks over a tester's shoulder learns no password, session or key.</summary>
    public static string Hide(string line)
    {
        var session = StorageHelper.ReadStorage(StorageHelper.SessionKey);
        return Secret().Replace(session == "" ? line : line.Replace(session, "***", StringComparison.Ordinal), "${name}***");
    }

    protected override void WhenCreated() => Log.Written += Keep;

    protected override void WhenDestroyed() => Log.Written -= Keep;

    protected override void Step()
    {
        if (news.IsEmpty || !text.Object.IsActive)
            return;
        while (news.TryDequeue(out var line))
        {
            line = Hide(line);
            lines.Enqueue(line.Length > LongestLine ? line[..LongestLine] + "…" : line);
        }
        while (lines.Count > MostLines)
            lines.Dequeue();
        text.Text = string.Join('\n', lines.Reverse());
    }

    /// <summary>Lines come from any thread.</summary>
    void Keep(LogLine line)
    {
        news.Enqueue(line.Text);
        if (news.Count > MostLines)
            news.TryDequeue(out _);
    }

    [GeneratedRegex(
        """(?<name>(password|session|token|receipt|secret|device_id|api_?key|patch_?key)\w*[\\"'\]]*\s*[:=,]\s*)(\\?"[^"]*|[^\s,&}\]]+)""",
        RegexOptions.IgnoreCase | RegexOptions.ExplicitCapture
    )]
    private static partial Regex Secret();
}
