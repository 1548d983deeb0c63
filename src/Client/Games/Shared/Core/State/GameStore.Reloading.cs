using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// Getting whole states. One request is under way at a time, on the connection that it was made on.
public static partial class GameStore
{
    const string LostTable = "table_lost";

    sealed class Recovery
    {
        public ISocket? AskedOn;

        /// <summary>The game that the player is on the way to.</summary>
        public long? Wanted;

        /// <summary>The one that is to follow at the table on display.</summary>
        public long? Next;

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

    /// <summary>The same for the next game at the table on display, which stays. Asks again if no answer has come.</summary>
    public static void RequestNextGame(long id)
    {
        Scenes.FindFirst<InGameData>()?.Game = id;
        (table.Value.Recovery.Next, table.Value.Recovery.AskedOn) = (id, null);
        RequestGame(id);
    }

    /// <summary>A state of the game before comes too late then.</summary>
    internal static bool AwaitsOther(long? id) => table.Value.Recovery.Next is { } next && next != id;

    /// <summary>The player has turned back on the way.</summary>
    public static void ForgetRequest() => table.Value.Recovery.Wanted = table.Value.Recovery.Next = null;

    /// <summary>Asks the server for the whole state again, if a table is open.</summary>
    public static void ReloadGame(bool fromRecording)
    {
        var recovery = table.Value.Recovery;
        // The server knows no more of a recorded game than its file.
        if (recording && recovery.Wanted is null)
            return;
        // A new connection always asks, so nothing needs to wait for it.
        if (
            (recovery.Wanted ?? GameID) is not { } id
            || OurWebSocket.Instance is not { IsOpen: true, socket: { } socket }
            || ReferenceEquals(recovery.AskedOn, socket)
        )
            return;
        recovery.AskedOn = socket;
        GetGsJSON(id, fromRecording, shouldNotRedirectToGame: ArenaHost.Current.Has(id));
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

    /// <summary>The table is there again.</summary>
    static void WithdrawWayHome()
    {
        table.Value.Recovery.IsLost = false;
        PopupsScheduler.Dismiss(LostTable);
    }

    /// <summary>For a state that nobody here can show.</summary>
    internal static void OfferWayHome()
    {
        table.Value.Recovery.IsLost = true;
        PopupsScheduler.Show(
            new BasePopup(LostTable)
            {
                Header = I18n.T("error"),
                Message = I18n.T("ingame.errors.table_lost"),
                Buttons = [new() { Title = I18n.T("ingame.popups.to_home"), Callback = OurSceneManager.GoToHome }],
            }
        );
    }
}
