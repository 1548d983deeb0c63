using Newtonsoft.Json.Linq;

[assembly: AtLoad<Quorzel.MatchmakingCommands>]

namespace Quorzel;

/// <summary>What the server tells those who wait for others.</summary>
abstract class MatchmakingCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("matchmaking_enqueued", ShowSearch);
        MuxReceiver.Handle("matchmaking_dequeued", _ =>
        {
            MatchmakingPopUp.End();
            MatchmakingScreen.DismissUnlessFound();
        });
        MuxReceiver.Handle("game_events_queued", frame =>
        {
            OurWebSocket.EndAsking();
            if (!MatchmakingScreen.MatchmakingPopupExists())
                MatchmakingScreen.ShowMatchmakingScreen((int)frame[1]["number_of_players"]!, MatchmakingScreen.CancelEvent);
        });
        MuxReceiver.Handle("game_events_dequeued", frame =>
        {
            if (!(bool)frame[1])
                MatchmakingScreen.Dismiss();
            else if (!MatchmakingScreen.UseGlowMatchmakingLayout)
                MatchmakingScreen.StartMatchedAnimation(null);
        });
        MuxReceiver.Handle("game_events_timeout", _ =>
        {
            OurWebSocket.EndAsking();
            MatchmakingScreen.Dismiss();
        });
    }

    /// <summary>Shows first that players have been found, where the screen does that.</summary>
    /// <returns>False if nothing of the kind is on display.</returns>
    public static bool ShowFound(Action redirect)
    {
        if (!MatchmakingScreen.MatchmakingPopupExists() || !MatchmakingScreen.UseGlowMatchmakingLayout)
            return false;
        MatchmakingScreen.StartMatchedAnimation(() =>
        {
            MatchmakingScreen.Dismiss();
            redirect();
        });
        return true;
    }

    static void ShowSearch(JArray frame)
    {
        OurWebSocket.EndAsking();
        var search = (JObject)frame[1];
        if (
            search["queue_type"].ToText() != ""
            && search["full_screen_matchmaking"] is { Type: JTokenType.Boolean } isFull
            && !(bool)isFull
        )
            MatchmakingPopUp.Show();
        else if (!MatchmakingScreen.MatchmakingPopupExists())
            MatchmakingScreen.ShowMatchmakingScreen((int)search["number_of_players"]!, MatchmakingPopUp.SendCancelRequest);
    }
}
