/*
 * Finds out at start-up which content exists, and downloads single items when asked.
 * InitializeAsync readies Bundles and has LoadLocations load the server's catalogues one after
 * another. Each address found under the labels then gets an entry in operations, where the rest of
 * the class looks addresses up. One entry is enough for success, even if a catalogue failed;
 * otherwise the cache is cleared and all of it is tried again, up to a limit.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>At start-up: which content there is, and what of it is downloaded at once.</summary>
public static partial class AddressableHelper
{
    const int maxReinitializeAttempts = 3;
    const int CatalogTries = 3;

    static readonly string[] labels =
    [
        "emote",
        "animated_table",
        "badge",
        "animated_profile_cover",
        "card_back",
        "animated_gifts",
        "special_moment",
        "competitions_ticket",
    ];

    static readonly PerRun<bool> isInitialize = new(() => false);
    /// <summary>
    /// Lasts for the whole run and is not set back: after one try and three repeats have failed, a
    /// later InitializeAsync tries just once more.
    /// </summary>
    static readonly PerRun<int> reinitializeAttempts = new(() => 0);

    /// <summary>Never fails: without the server's catalogues there is what ships with the client.</summary>
    public static async Task InitializeAsync()
    {
        while (!isInitialize.Value)
        {
            // Catalogues are not asked for unless Bundles is ready.
            isInitialize.Value = Bundles.Initialize() && await LoadLocations();
            if (isInitialize.Value)
            {
                Analytics.Log("ContentBundles initialized successfully");
                return;
            }
            if (reinitializeAttempts.Value == maxReinitializeAttempts)
            {
                Analytics.Log(
                    $"Max ContentBundles reinitialization attempts reached ({maxReinitializeAttempts}). Continuing without full initialization."
                );
                return;
            }
            Analytics.Log($"Reinitializing ContentBundles after {reinitializeAttempts.Value++} attempts...");
            Bundles.ClearCache();
        }
    }

    /// <summary>How many locations want to be there from the start.</summary>
    public static Task<int> LoadOnInitializeLocations() => Task.FromResult(Bundles.Locate("on_initialize").Count);

    /// <summary>Downloads all that an address or label names and gives its size in bytes at once.</summary>
    /// <param name="action">Called when that has ended, whatever came of it.</param>
    public static long DownloadDependencies(string _key, Action? action = null)
    {
        var size = Bundles.DownloadSize(_key);
        // With nothing to download the action runs before this method returns, so a caller may be
        // called back before it has the size.
        if (size < 1)
            action?.Invoke();
        else
            Download().Forget();
        return size;

        async Task Download()
        {
            var start = Time.SinceStart;
            // Only a download that succeeded is logged with its size and seconds.
            if (await Bundles.Download(_key))
                QuorzelHandlers.VarduneLog("downloaded_assets", new JObject { ["size"] = size, ["time"] = Time.SinceStart - start });
            action?.Invoke();
        }
    }

    static async Task<bool> LoadLocations()
    {
        // Both stay 0 if the settings name no catalogue. The test for loaded > 0 keeps that case
        // from passing as "all loaded" and clearing the cache.
        int asked = 0,
            loaded = 0;
        foreach (var catalog in CatalogUrls())
        {
            asked++;
            loaded += await LoadCatalog(catalog) ? 1 : 0;
        }
        // What a missing catalogue names may still be wanted.
        if (loaded > 0 && loaded == asked)
            Bundles.ClearCache(unusedOnly: true);
        // The new entry holds no load yet; it only makes the address known to IsKeyExist. TryAdd
        // leaves an entry from an earlier pass alone, with its load and references.
        foreach (var location in Bundles.Locate(labels))
            operations.Value.TryAdd(location.Address, new());
        return operations.Value.Count > 0;
    }

    /// <summary>
    /// Waits a second after each failure, the last included, so a catalogue that cannot be had
    /// costs three seconds or more per pass.
    /// </summary>
    static async Task<bool> LoadCatalog(Uri path)
    {
        for (var attempts = 0; attempts < CatalogTries; attempts++)
        {
            if (await Bundles.LoadCatalogue(path) is { } count)
            {
                Analytics.Log($"Loaded catalog after {attempts} attempts with {count} locations: {path}");
                return true;
            }
            Analytics.Log($"Failed to load catalog after {attempts} attempts: {path}");
            await Wait.UnscaledSeconds(1);
        }
        return false;
    }

    /// <summary>
    /// Entries of another name, or without a usable address, are passed over silently and do not
    /// count as asked. If "url" is missing, the text starts with "/Android/", which some systems
    /// read as the path of a file; the test of the scheme turns that down.
    /// </summary>
    static IEnumerable<Uri> CatalogUrls()
    {
        foreach (var catalog in SignedIn.Settings?.addressable_catalogs_urls?.OfType<JObject>() ?? [])
        {
            if (
                catalog["name"]?.ToString() == "liveops"
                && Uri.TryCreate($"{catalog["url"]}/Android/{catalog["catalog"]}", UriKind.Absolute, out var address)
                && address.Scheme is "http" or "https"
            )
                yield return address;
        }
    }
}
