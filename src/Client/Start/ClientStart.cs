using System.Globalization;
using System.Reflection;
using Quorzel.Interface;

namespace Quorzel.Shell;

/// <summary>Puts the client into an engine, and begins it.</summary>
public static class ClientStart
{
    /// <summary>Gets ready what the way home needs while the window opens. One after the other: more cores at once would only wait for each other.</summary>
    public static void ReadAhead() =>
        Task.Run(() =>
            {
                AssemblyNotes.Read(typeof(ClientStart).Assembly);
                I18n.ReadTexts();
                Font.FindOnSystem();
                // The first comparison without regard to case loads the rules of all languages; reading a date is one.
                CultureInfo.InvariantCulture.CompareInfo.Compare("a", "b", CompareOptions.IgnoreCase);
            })
            .Forget();

    /// <summary>Its assets, its templates and what its features do at load.</summary>
    /// <param name="features">More of them, from elsewhere.</param>
    public static void Load(GameHost host, params Assembly[] features)
    {
        host.Background = Theme.Night;
        Assembly[] all = [typeof(ClientStart).Assembly, .. features];
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Array.ForEach(all, Resources.Register);
        Array.ForEach(features, Entries.Register);
        host.Load(all);
        host.KeepsOpen = GamesHelper.AskBeforeClosing;
    }

    /// <summary>Opens the splash screen, which leads home.</summary>
    /// <param name="server">Names the server, wherever it listens: what is kept belongs to it.</param>
    /// <param name="link">Opened once home is up.</param>
    public static void Begin(string server, string? link = null)
    {
        StorageHelper.EnterServer(server);
        // The bar around the screens is built once, in the player's direction.
        if (StorageHelper.IsKeyEmpty(StorageHelper.LanguageKey))
            I18n.SetSystemLanguageAsLocale();
        Scenes.Load("Splash").Forget();
        if (link is not null)
            DeepLink.Open(link);
    }

    /// <param name="telemetry">None where nothing is monitored.</param>
    public static void Connect(Uri server, Uri? telemetry = null)
    {
        QuorzelHandlers.WEB_URL = server.AbsoluteUri.TrimEnd('/');
        VarduneWebSocket.VARDUNE_URL = telemetry;
    }
}
