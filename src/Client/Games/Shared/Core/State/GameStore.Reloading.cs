using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// Getting whole states. One request is under way at a time, on the connection that it was made on.
public static partial class GameStore
{
    sealed class Recovery
    {
        public ISocket? AskedOn;

        /// <summary>The game that the player is on the way to.</summary>
        public long? Wanted;

        /// <summary>A whole state could not be shown, and no batch has gone well since.</summary>
        public bool IsLost;

        /// <summary>The table was asked for because it could not be drawn, and no batch has gone well since.</summary>
        public bool IsRedrawn;
    }

    /// <summary>Asks for the game that the player wants to see, and again after each new connection until it is there.</summary>
    public static void RequestGame(long id)
    {
        var recovery = table.Value.Recovery;
        if (recovery.Wanted != id)
            (recovery.Wanted, recovery.AskedOn) = (id, null);
        ReloadGame(false);
    }

    internal static bool IsRequested(long? id) => id is not null && table.Value.Recovery.Wanted == id;

    /// <summary>The player has turned back on the way.</summary>
    public static void ForgetRequest() => table.Value.Recovery.Wanted = null;

    /// <summary>Asks the server for the whole state again, if a table is open.</summary>
    public static void ReloadGame(bool fromRecording)
    {
        var recovery = table.Value.Recovery;
        // The server knows no more of a recorded game than its file.
        if (recording && recovery.Wanted is null)
            return;
        // A new connection always asks, so nothing needs to wait for it.
        if ((recovery.Wanted ?? GameID) is not { } id || OurWebSocket.Instance is not { IsOpen: true, socket: { } socket } || ReferenceEquals(recovery.AskedOn, socket))
            return;
        recovery.AskedOn = socket;
        GetGsJSON(id, fromRecording, shouldNotRedirectToGame: false);
        OnReloadGame.Raise(id);
    }

    /// <summary>For whoever could not apply a batch: the whole state makes up for it, unless that has failed as well.</summary>
    public static void ReloadAfterFailure(bool fromRecording = false)
    {
        if (!table.Value.Recovery.IsLost)
            ReloadGame(fromRecording);
    }

    /// <summary>For whoever could not draw the state. If the next one cannot be drawn either, the player is offered the way home.</summary>
    public static void ReloadAfterDrawing()
    {
        var recovery = table.Value.Recovery;
        if (!recovery.IsRedrawn)
        {
            recovery.IsRedrawn = true;
            ReloadAfterFailure();
        }
        else if (!recovery.IsLost && recovery.AskedOn is null && OurWebSocket.Instance is { IsOpen: true })
        {
            OfferWayHome();
        }
    }

    /// <summary>For a state that nobody here can show.</summary>
    internal static void OfferWayHome()
    {
        table.Value.Recovery.IsLost = true;
        PopupsScheduler.Show(new BasePopup("table_lost")
        {
            Header = I18n.T("error"),
            Message = I18n.T("ingame.errors.table_lost"),
            Buttons = [new() { Title = I18n.T("ingame.popups.to_home"), Callback = OurSceneManager.GoToHome }],
        });
    }
}
