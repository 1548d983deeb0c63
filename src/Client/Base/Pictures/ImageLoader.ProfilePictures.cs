using Newtonsoft.Json;

namespace Quorzel;

/// <summary>Players who came from the social network have their picture there, at an address that it must be asked for.</summary>
public static partial class ImageLoader
{
    internal const string GraphAddress = "https://graph.facebook.com/";

    static readonly PerRun<string?> graphAccess = new(() => null);

    /// <summary>The application's id and client token, joined by "|"; none asks as anybody.</summary>
    public static string? GraphAccess
    {
        get => graphAccess.Value;
        set => graphAccess.Value = value;
    }

    public static void GetFBProfilePicUrl(string fbPath, Action<string> onComplete, Action<string>? onError = null)
    {
        Ask().Forget();

        async Task Ask()
        {
            var (address, error) = await AskGraph(fbPath);
            if (address is not null)
                onComplete(address);
            else
                onError?.Invoke(error);
        }
    }

    /// <summary>None when it cannot be found out.</summary>
    public static async Task<string?> GetFBProfilePicUrlAsync(string fb_uid) => (await AskGraph(fb_uid)).Address;

    static bool IsGraphAddress(string url) => url.StartsWith(GraphAddress, StringComparison.Ordinal);

    static async Task<(string? Address, string Error)> AskGraph(string path)
    {
        var access = GraphAccess is { } token ? $"&access_token={Uri.EscapeDataString(token)}" : "";
        var answer = await GameHost.Current.Platform.Web.Send(new("GET", new Uri(new Uri(GraphAddress), path + access)));
        if (!answer.IsSuccess)
            return Failed("FB API error", answer.Status == 0 ? answer.Reason : $"status {answer.Status}");
        try
        {
            return (string?)Json.Parse(answer.Text)["data"]?["url"] is { } address
                ? (address, "")
                : Failed("Parse error", "no address in the answer");
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException)
        {
            return Failed("Parse error", exception.Message);
        }
    }

    static (string? Address, string Error) Failed(string what, string error)
    {
        Log.Warning($"{what}: {error}");
        return (null, error);
    }
}
