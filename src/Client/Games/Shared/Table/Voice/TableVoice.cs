[assembly: AtLoad<Quorzel.TableVoice>]

namespace Quorzel;

/// <summary>Keeps the player in the voice channel of his table, as long as he sits there.</summary>
abstract class TableVoice : IAtLoad
{
    public static void AtLoad()
    {
        GameStore.OnSetGS.Add(_ => Follow());
        GameStore.OnClearGS.Add(Leave);
        VoiceChat.OnConnectionFailsToRecover.Add(VoiceChatHelper.ShowErrorPopup);
        MuxReceiver.Handle("userLeftVoicePlatform", frame => VoiceChat.LeaveClubVoicePlatformChannel((long)frame[1]));
        MuxReceiver.Handle("updateVoiceChatItems", frame => TakeTickets((int)frame[1]["voice_chat_tickets"]!));
    }

    static void Follow()
    {
        if (VoiceChatHelper.PlayingInVoiceChatGame() && GameStore.GameID is { } table)
            VoiceChat.ConnectToChannel(VoiceChat.GameChannel(table));
    }

    static void Leave()
    {
        if (GameStore.IsVoiceGame())
            VoiceChat.ExitAllChannelsAndLogout();
    }

    static void TakeTickets(int count)
    {
        if (count < SignedIn.User?.voice_chat_tickets)
            Routines.Start(VoiceChatHelper.TriggerConsumptionAnimation());
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateVoiceChatTickets(count));
    }
}
