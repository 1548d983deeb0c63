namespace Quorzel;

public static partial class QuorzelHandlers
{
    /// <summary>Goes over to another server, which begins the application again.</summary>
    public static void SetWebURL(string url)
    {
        StorageHelper.WriteStorage(StorageHelper.WebURL, url);
        ResetWebURLConfiguration();
        OurSceneManager.ResetToSplash([], writeCookie: true);
    }
}
