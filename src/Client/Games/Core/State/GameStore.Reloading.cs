using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// Getting the whole state again. One request is under way at a time, on the connection that it was made on.
public static partial class GameStore
{
    sealed class Recovery
    {
        public ISocket? AskedOn;

        /// <summary>The table was asked for because something had failed, and no batch has gone well since.</summary>
        public bool IsUnproven;
    }

    /// <summary>Asks the server for the whole state again, if a table is open.</summary>
    public static void ReloadGame(bool fromRecording)
    {
        // A new connection always asks, so nothing needs to wait for it.
        if (GameID is not { } id || OurWebSocket.Instance is not { IsOpen: true, socket: { } socket } || ReferenceEquals(table.Value.Recovery.AskedOn, socket))
            return;
        table.Value.Recovery.AskedOn = socket;
        GetGsJSON(id, fromRecording, shouldNotRedirectToGame: false);
        OnReloadGame.Raise(id);
    }

    /// <summary>
    /// For whoever could not draw or apply a state. If the state that comes then fails as well, the player is offered
    /// the way home.
    /// </summary>
    public static void ReloadAfterFailure(bool fromRecording = false)
    {
        var recovery = table.Value.Recovery;
        if (!recovery.IsUnproven)
        {
            recovery.IsUnproven = true;
            ReloadGame(fromRecording);
        }
        else if (recovery.AskedOn is null && OurWebSocket.Instance is { IsOpen: true })
        {
            OfferWayHome();
        }
    }

    static void OfferWayHome() => PopupsScheduler.Show(new BasePopup("table_lost")
    {
        Header = I18n.T("error"),
        Message = I18n.T("ingame.errors.table_lost"),
        Buttons = [new() { Title = I18n.T("ingame.popups.to_home"), Callback = OurSceneManager.GoToHome }],
    });
}
