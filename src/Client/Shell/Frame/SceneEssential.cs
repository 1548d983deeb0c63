namespace Quorzel;

/// <summary>Wakes with the first screen after the splash: opens the connection to the game server, and asks for news of the player.</summary>
public sealed class SceneEssential : Component
{
    protected override void WhenEnabled()
    {
        if (OurWebSocket.Instance is { } socket)
            socket.ResetWebSocket();
        else
            Scenes.Place(new SceneObject("OurWebSocket") { Components = { new OurWebSocket() } });
    }

    protected override void WhenFocusChanged(bool focused)
    {
        if (focused)
            EventsManager.appFocusApiThrotller.OnNext(ReloadPlayer);
    }

    internal static void ReloadPlayer() =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "main/reload_user_data",
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, answer) =>
                    {
                        if (SignedIn.User is { } user)
                            UserHelper.MergeUser(user, answer);
                    }
                ),
                // Nobody has asked for it, so nobody is told.
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? _) => { }),
            }
        );
}
