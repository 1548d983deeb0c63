using System.Globalization;
using Quorzel.Utilities;

[assembly: BeforeFirstScene<Quorzel.VoiceChat>]

namespace Quorzel;

public enum VivoxConnectionStatus
{
    Stable,
    Recovering,
    FailedToRecover,
    Disconnected,
}

/// <summary>Lets the player talk with others, in the channel of his table or of a club's voice room.</summary>
public sealed partial class VoiceChat : DoNotDestroy<VoiceChat>, IBeforeFirstScene
{
    const string PlayerIdPrefix = "Player",
        InGameChannelPrefix = "Channel",
        ClubChannelPrefix = "club_";

    static readonly PerRun<Run> run = new(() => new());

    public static VivoxConnectionStatus ConnectionStatus
    {
        get => run.Value.Status;
        private set => run.Value.Status = value;
    }

    /// <summary>Empty while the player is in none.</summary>
    public static string MainActiveChannel => run.Value.Line?.Channel ?? "";

    public static bool IsConnectedToChannel => MainActiveChannel != "" && ConnectionStatus == VivoxConnectionStatus.Stable;

    /// <summary>To a channel that he has not left by himself: what he has muted there stays so.</summary>
    public static bool IsComingBack
    {
        get => run.Value.IsComingBack;
        private set => run.Value.IsComingBack = value;
    }

    /// <summary>The voice service has yet to answer.</summary>
    internal static bool IsAsking => run.Value.Line is { IsAsking: true };

    /// <summary>All in the channel, the player too.</summary>
    public static IEnumerable<VoiceParticipant> Participants => IsConnectedToChannel ? run.Value.Line!.Participants.Values : [];

    public static bool IsInputDeviceMuted => run.Value.IsInputMuted;

    public static bool IsOutputDeviceMuted => run.Value.IsOutputMuted;

    public static Signal OnConnectionStatusUpdated => run.Value.StatusUpdated;

    /// <summary>There will be no voices, and nobody tries any more.</summary>
    public static Signal OnConnectionFailsToRecover => run.Value.FailsToRecover;

    public static Signal OnParticipantsInChannelUpdated => run.Value.ParticipantsUpdated;

    /// <summary>Somebody begins to speak, goes on or ends.</summary>
    public static Signal OnChannelSpeakersAudioEnergyChanged => run.Value.EnergyChanged;

    /// <summary>The player hears somebody no more, or again.</summary>
    public static Signal OnChannelParticipantsMutedValuesChanged => run.Value.ParticipantMuted;

    public static Signal OnInputDeviceMutedStatusChanged => run.Value.InputMuted;

    public static Signal OnOutputDeviceMutedStatusChanged => run.Value.OutputMuted;

    public static void BeforeFirstScene() => Scenes.Place(new("VoiceChat") { Components = { new VoiceChat() } });

    public static string GameChannel(long gameId) => string.Create(CultureInfo.InvariantCulture, $"{InGameChannelPrefix}{gameId}");

    public static void JoinClubVoiceChannel(long id) => ConnectToChannel(ClubChannel(id));

    /// <summary>The server has taken the player out of a club's voice room.</summary>
    public static void LeaveClubVoicePlatformChannel(long id)
    {
        var room = ClubChannel(id);
        if (room == MainActiveChannel || room == run.Value.Requested || room == run.Value.LeftForAWhile)
            ExitAllChannelsAndLogout();
    }

    public static bool IsPlayerInsideVoiceChannel() => MainActiveChannel.StartsWith(ClubChannelPrefix, StringComparison.Ordinal);

    /// <summary>The player wants to be in a club's voice room, whether he is there by now or not.</summary>
    public static bool IsBoundForClub => run.Value.Requested.StartsWith(ClubChannelPrefix, StringComparison.Ordinal);

    public static bool IsInClubChannel(long room) => MainActiveChannel == ClubChannel(room);

    public static bool IsPlayerIdConnectedToChannel(long id) => GetParticipant(id) is not null;

    public static bool IsPlayerIdSpeaking(long id) => GetParticipant(id) is { SpeechDetected: true };

    public static VoiceParticipant? GetParticipant(long id) =>
        IsConnectedToChannel ? run.Value.Line!.Participants.GetValueOrDefault(NameOf(id)) : null;

    public static void MuteInputDevice() => SetInputMuted(true);

    public static void UnmuteInputDevice() => SetInputMuted(false);

    public static void MuteOutputDevice() => SetOutputMuted(true);

    public static void UnmuteOutputDevice() => SetOutputMuted(false);

    /// <summary>In decibels; 0 is as loud as the player speaks.</summary>
    public static void SetInputDeviceVolume(int volume) => run.Value.InputVolume = volume;

    /// <summary>As the voice service knows a player.</summary>
    internal static string NameOf(long id) => string.Create(CultureInfo.InvariantCulture, $"{PlayerIdPrefix}{id}");

    internal static bool TryReadId(string name, out long id)
    {
        id = 0;
        return name.StartsWith(PlayerIdPrefix, StringComparison.Ordinal)
            && long.TryParse(name.AsSpan(PlayerIdPrefix.Length), CultureInfo.InvariantCulture, out id);
    }

    static string ClubChannel(long id) => string.Create(CultureInfo.InvariantCulture, $"{ClubChannelPrefix}{id}");

    static void SetInputMuted(bool muted)
    {
        run.Value.IsInputMuted = muted;
        OnInputDeviceMutedStatusChanged.Raise();
    }

    static void SetOutputMuted(bool muted)
    {
        run.Value.IsOutputMuted = muted;
        foreach (var participant in run.Value.Line?.Participants.Values ?? [])
            participant.IsOutputMuted = muted;
        OnOutputDeviceMutedStatusChanged.Raise();
    }

    sealed class Run
    {
        public VoiceLine? Line { get; set; }

        /// <summary>Where the player wants to be; empty for nowhere.</summary>
        public string Requested { get; set; } = "";

        /// <summary>The channel to come back to with the window.</summary>
        public string LeftForAWhile { get; set; } = "";
        public bool IsComingBack { get; set; }
        public VivoxConnectionStatus Status { get; set; }
        public bool IsOnTheWay { get; set; }
        public bool IsBarred { get; set; }
        public double JoinedAt { get; set; }
        public double? LogoutAt { get; set; }
        public bool IsInputMuted { get; set; }
        public bool IsOutputMuted { get; set; }
        public int InputVolume { get; set; }
        public Signal StatusUpdated { get; } = new();
        public Signal FailsToRecover { get; } = new();
        public Signal ParticipantsUpdated { get; } = new();
        public Signal EnergyChanged { get; } = new();
        public Signal ParticipantMuted { get; } = new();
        public Signal InputMuted { get; } = new();
        public Signal OutputMuted { get; } = new();
    }
}
