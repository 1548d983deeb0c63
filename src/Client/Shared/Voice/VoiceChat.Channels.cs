/*
 * Brings the player to the channel he wants, by comparing the wish in Requested with the channel
 * he is in until the two agree. ConnectToChannel and ExitAllChannelsAndLogout write the wish and
 * start GoWhereRequested, which runs one loop at a time. At each turn TakeStep gets one stage
 * further: out of the old channel, logged in, or into the new one. Repeated failures end in
 * GiveUp, which drops the wish, and a line that breaks off starts the loop again.
 */
using Quorzel.Models;

namespace Quorzel;

// The way from channel to channel: one step after the other, so that the latest wish wins.
public sealed partial class VoiceChat
{
    /// <summary>Whoever comes back soon is still logged in.</summary>
    const double PreserveLoginStateInSeconds = 45;

    const double JoinChannelLimitInSeconds = 10,
        JoinChannelCooldownInSeconds = 3;

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    public static void ConnectToChannel(string channelName)
    {
        // After a failed recovery nothing connects until the status is put back, as
        // ExitAllChannelsAndLogout does.
        if (ConnectionStatus == VivoxConnectionStatus.FailedToRecover || run.Value.IsBarred)
            return;
        if (GameHost.Current.IsPaused)
        {
            run.Value.LeftForAWhile = channelName;
            return;
        }
        (run.Value.Requested, run.Value.LeftForAWhile) = (channelName, "");
        GoWhereRequested().Forget();
    }

    /// <summary>
    /// The channel is left first and the login later: GoWhereRequested sets LogoutAt, and Step logs
    /// out when that time comes, unless a new wish has cleared it.
    /// </summary>
    public static void ExitAllChannelsAndLogout()
    {
        if (ConnectionStatus == VivoxConnectionStatus.FailedToRecover)
            ConnectionStatus = VivoxConnectionStatus.Disconnected;
        (run.Value.Requested, run.Value.LeftForAWhile) = ("", "");
        GoWhereRequested().Forget();
    }

    /// <summary>Another player may sign in.</summary>
    public static void OnResetToSplash()
    {
        (run.Value.Requested, run.Value.LeftForAWhile) = ("", "");
        LogOut();
    }

    static async Task GoWhereRequested()
    {
        var state = run.Value;
        // The loop under way reads Requested again at each turn, so it picks up the new wish; a
        // second loop would send its requests in between.
        if (state.IsOnTheWay)
            return;
        (state.IsOnTheWay, state.LogoutAt) = (true, null);
        try
        {
            var attempts = 0;
            while (MainActiveChannel != state.Requested)
            {
                var wish = state.Requested;
                if (await TakeStep(state) || wish != state.Requested)
                    continue;
                // With a limit of 3 the pauses last 1 and 2 seconds and the third failure gives
                // up. Without constants the limit is 0, so the first failure does.
                if (state.IsBarred || ++attempts >= (Constants?.voice_chat_reconnect_limit ?? 0))
                    GiveUp(state);
                else
                    await Wait.UnscaledSeconds(attempts);
            }
        }
        finally
        {
            state.IsOnTheWay = false;
        }
        IsComingBack = false;
        state.LogoutAt = state.Requested == "" ? Time.Unscaled + PreserveLoginStateInSeconds : null;
    }

    /// <returns>False if it cannot be done.</returns>
    static async Task<bool> TakeStep(Run state)
    {
        if (MainActiveChannel != "")
        {
            // The result can be ignored: if no answer comes in time, the line is cut, which
            // empties the channel as well.
            await state.Line!.Leave();
            Tell();
            return true;
        }
        if (state.Line is null && !Initialize(state))
            return false;
        if (SignedIn.User is not { } player)
            return false;
        if (!state.Line!.IsLoggedInAs(NameOf(player.id)))
            return await state.Line.LogIn(NameOf(player.id));
        // Whoever goes from table to table would be a burden to the service.
        if (Time.SinceStart - state.JoinedAt <= JoinChannelLimitInSeconds)
        {
            // Renewed before the wait, so that a wish changed meanwhile has to wait anew. After a
            // join at 100, a wish at 104 is carried out at 107.
            state.JoinedAt = Time.SinceStart;
            var (wish, end) = (state.Requested, Time.Unscaled + JoinChannelCooldownInSeconds);
            await Wait.Until(() => state.Requested != wish || Time.Unscaled >= end);
            if (state.Requested != wish)
                return true;
        }
        state.JoinedAt = Time.SinceStart;
        if (!await state.Line.Join(state.Requested))
            return false;
        ConnectionStatus = VivoxConnectionStatus.Stable;
        Tell();
        return true;
    }

    /// <summary>
    /// A line outlives its logouts, so its handlers are added just once. Without a ws or wss
    /// address the run is barred, and ConnectToChannel turns back at once.
    /// </summary>
    static bool Initialize(Run state)
    {
        if (!Uri.TryCreate(Constants?.vivox_server_uri, UriKind.Absolute, out var address) || address.Scheme is not ("ws" or "wss"))
        {
            state.IsBarred = true;
            return false;
        }
        var line = state.Line = new(address.AbsoluteUri);
        line.Joined.Add(joined =>
        {
            joined.IsOutputMuted = state.IsOutputMuted;
            joined.LocalVolume = UniduxWrapper.State.GetState<SettingsState>().voiceChatPlayersVolumes.GetValueOrDefault(joined.Id);
            OnParticipantsInChannelUpdated.Raise();
        });
        line.Exited.Add(_ => OnParticipantsInChannelUpdated.Raise());
        // A logout of our own does not come here, only a line that ended by itself. Whether a
        // channel is still wanted decides between recovering and being disconnected.
        line.Lost.Add(() =>
        {
            ConnectionStatus = state.Requested == "" ? VivoxConnectionStatus.Disconnected : VivoxConnectionStatus.Recovering;
            IsComingBack = state.Requested != "";
            Tell();
            GoWhereRequested().Forget();
        });
        return true;
    }

    static void GiveUp(Run state)
    {
        Analytics.Log($"VoiceChatError, could not connect to channel {state.Requested}");
        state.Requested = "";
        // A first connection that fails keeps its status, so it does not block ConnectToChannel as
        // a failed recovery does.
        if (ConnectionStatus == VivoxConnectionStatus.Recovering)
            ConnectionStatus = VivoxConnectionStatus.FailedToRecover;
        OnConnectionStatusUpdated.Raise();
        OnConnectionFailsToRecover.Raise();
    }

    static void LogOut()
    {
        run.Value.LogoutAt = null;
        if (run.Value.Line is not { IsLoggedIn: true } line)
            return;
        line.LogOut();
        ConnectionStatus = VivoxConnectionStatus.Disconnected;
        Tell();
    }

    static void Tell()
    {
        OnConnectionStatusUpdated.Raise();
        OnParticipantsInChannelUpdated.Raise();
    }
}
