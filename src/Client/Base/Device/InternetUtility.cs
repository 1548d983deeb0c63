namespace Quorzel;

public static class InternetUtility
{
    static WebRequest Probe =>
        new("GET", new(Publisher.Current.WebSite + "generate_204")) { Timeout = TimeSpan.FromSeconds(5), FollowRedirects = false };

    /// <summary>Tells whether the internet itself can be reached. A network that first wants its own page to be seen does not count.</summary>
    public static void CheckInternetConnection(Action<bool> callback) => Check(callback).Forget();

    static async Task Check(Action<bool> callback) => callback((await GameHost.Current.Platform.Web.Send(Probe)).Status == 204);
}
