using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.Shell.ConnectionWatch>]

namespace Quorzel.Shell;

/// <summary>What the ups and downs of the connection mean to screens and tables, of which it knows nothing.</summary>
abstract class ConnectionWatch : IAtLoad
{
    const string LostId = "mux_reconnect";

    public static void AtLoad()
    {
        QuorzelAPI.Failed.Add(QuorzelAPI.HandleErrors);
        OurWebSocket.Beat.Add(LocationHelper.SendLocation);
        OurWebSocket.Lost.Add(TellLoss);
        OurWebSocket.Resumed.Add(CatchUp);
        SharedEvents.ScreenArrived.Add(AskForTable);
    }

    /// <summary>The player may have a seat that this device does not know of.</summary>
    static void AskForTable()
    {
        if (OurWebSocket.Instance is { socket: not null })
            RegularGamesActions.CurrentGame();
    }

    static void CatchUp()
    {
        RegularGamesActions.CurrentGame();
        GameStore.ReloadGame(fromRecording: false);
        PopupsScheduler.Dismiss(LostId);
        LocationHelper.SendLocation();
    }

    static void TellLoss()
    {
        var mayClose = !GameStore.IAmPlaying();
        PopupsScheduler.Show(
            new BasePopup(LostId)
            {
                TemplatePath = "ConnectionLostPopup",
                CloseBackground = mayClose,
                CloseButton = mayClose,
            }
        );
    }
}
