using System.Net;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    static readonly PerRun<Signal> resetting = new(() => new());

    /// <summary>What belongs to the player, and lies outside the store and the popups, ends now.</summary>
    public static Signal Resetting => resetting.Value;

    /// <summary>Begins again at the splash screen, with another session if one is given.</summary>
    /// <param name="cookies">Of the answer that opened the session.</param>
    public static void ResetToSplash(List<Cookie>? cookies = null, bool writeCookie = false)
    {
        if (writeCookie)
        {
            UniduxWrapper.State.ForgetAccount();
            PopupsScheduler.ForgetAccount();
            StorageHelper.WriteStorage(StorageHelper.SessionKey, StorageHelper.GetQuorzelSession(cookies ?? []) ?? "");
        }
        Resetting.Raise();
        OurWebSocket.Instance?.CloseSocket();
        GoToScene(Splash);
    }

    /// <summary>Nothing may stand in the way of a new start, not even a change of screen.</summary>
    static void GoToSplash()
    {
        PopupsScheduler.DismissAll();
        (IsNewer ? RoutesManager.Reset() : Scenes.Load(Splash)).Forget();
    }
}
