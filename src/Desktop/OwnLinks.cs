using System.Diagnostics;
using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Quorzel.Desktop;

/// <summary>Has the system open quorzel:// links with this program, for this user only. On a Mac the program's Info.plist says so.</summary>
static class OwnLinks
{
    const string Scheme = "quorzel",
        Entry = "quorzel.desktop";

    /// <summary>Builds that are tried while they are made leave the system as it is.</summary>
    public static void Claim()
    {
        if (AppContext.TryGetSwitch("Quorzel.ClaimsLinks", out var claims) && claims && Environment.ProcessPath is { } program)
            Task.Run(() => Guard.Run(() => Claim(program)));
    }

    static void Claim(string program)
    {
        if (OperatingSystem.IsWindows())
            EnterRegistry($"\"{program}\" \"%1\"");
        else if (OperatingSystem.IsLinux())
            EnterDesktop(
                Path.Combine(
                    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                    "applications"
                ),
                program
            );
    }

    [SupportedOSPlatform("windows")]
    static void EnterRegistry(string command)
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        using var open = scheme.CreateSubKey(@"shell\open\command");
        if (command.Equals(open.GetValue("")))
            return;
        scheme.SetValue("", "URL:Quorzel");
        scheme.SetValue("URL Protocol", "");
        open.SetValue("", command);
    }

    static void EnterDesktop(string folder, string program)
    {
        var path = Path.Combine(folder, Entry);
        var entry = DesktopEntry(program);
        if (File.Exists(path) && File.ReadAllText(path) == entry)
            return;
        Directory.CreateDirectory(folder);
        File.WriteAllText(path, entry);
        try
        {
            using var chosen = Process.Start("xdg-mime", ["default", Entry, $"x-scheme-handler/{Scheme}"]);
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // Such a desktop goes by the entry alone.
        }
    }

    internal static string DesktopEntry(string program) =>
        $"""
            [Desktop Entry]
            Type=Application
            Name=Quorzel
            Exec="{Quoted(program)}" %u
            Icon={Path.Combine(AppContext.BaseDirectory, "assets", "Marks", "window.png")}
            Categories=Game;CardGame;
            MimeType=x-scheme-handler/{Scheme};

            """;

    /// <summary>The entry's own rules, for text in quotes and for its signs.</summary>
    static string Quoted(string text) =>
        string.Concat(
            text.Select(sign =>
                sign switch
                {
                    '%' => "%%",
                    '\\' => @"\\\\",
                    '"' or '`' or '$' => $@"\\{sign}",
                    _ => $"{sign}",
                }
            )
        );
}
