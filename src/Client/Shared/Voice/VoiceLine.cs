/*
 * Holds one socket to the voice service and keeps track of the login, the channel and who is in
 * it. LogIn, Join and Leave each send a request and wait in IsDone, while Take changes the state
 * as answers arrive and so ends the wait. Join needs a login first. Sound goes past all this:
 * Speak sends it raw, and Hear hands what comes in to its speaker. Forget clears the state whether
 * the line is cut here or breaks off.
 */
using System.Buffers.Binary;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The connection that carries voices: logged in once, then in one channel at a time.</summary>
sealed class VoiceLine(string address)
{
    /// <summary>Seconds after which an answer is not waited for any more.</summary>
    const double Patience = 10;

    readonly Dictionary<string, VoiceParticipant> participants = [];
    /// <summary>
    /// Null while there is no line. The handlers compare their own socket with it, so that late
    /// events of an earlier one change nothing.
    /// </summary>
    ISocket? socket;
    string name = "";
    bool isRefused;

    public bool IsLoggedIn { get; private set; }

    /// <summary>The service has yet to answer.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>Empty while the player is in none.</summary>
    public string Channel { get; private set; } = "";

    /// <summary>All in the channel, the player too, by their names here.</summary>
    public IReadOnlyDictionary<string, VoiceParticipant> Participants => participants;

    public Signal<VoiceParticipant> Joined { get; } = new();

    public Signal<VoiceParticipant> Exited { get; } = new();

    /// <summary>It broke off by itself.</summary>
    public Signal Lost { get; } = new();

    public bool IsLoggedInAs(string player) => IsLoggedIn && name == player;

    /// <summary>
    /// Cuts any earlier line first, so that one player's login never carries over to the next.
    /// False means no token, a refusal, a broken line or no answer in time.
    /// </summary>
    public async Task<bool> LogIn(string player)
    {
        LogOut();
        name = player;
        if (await QuorzelVivoxTokenProvider.GetTokenAsync("login", "") is not { Length: > 0 } token)
            return false;
        var opening = socket = GameHost.Current.Platform.Web.Connect(new(new(address)));
        opening.Opened += () => Say("login", token);
        // Ends the wait in IsDone early; a failure of an earlier socket leaves the flag as it was.
        opening.Failed += _ => isRefused |= opening == socket;
        opening.Closed += (_, _) => End(opening);
        opening.Received += text =>
        {
            if (opening == socket && Json.TryParse(text, out var news) && news is JObject)
                Take((JObject)news);
        };
        opening.BytesReceived += sound =>
        {
            if (opening == socket)
                Hear(sound);
        };
        return await IsDone(() => IsLoggedIn);
    }

    public async Task<bool> Join(string channel)
    {
        if (await QuorzelVivoxTokenProvider.GetTokenAsync("join", channel) is not { Length: > 0 } token)
            return false;
        Say("join", token);
        // Channel changes only when the service confirms it, so a request that was merely sent
        // does not count as joined.
        return await IsDone(() => Channel == channel);
    }

    public async Task Leave()
    {
        Say("leave", Channel);
        await IsDone(() => Channel == "");
    }

    public void LogOut()
    {
        var closing = socket;
        // Cleared before closing, so that End takes the closing for an old socket's and does not
        // raise Lost.
        socket = null;
        Forget();
        closing?.Close();
    }

    public void Speak(byte[] piece) => socket?.Send(piece);

    /// <summary>
    /// The request is the only key of the object, as in {"leave":"club_7"}.
    /// </summary>
    void Say(string what, string value) => socket?.Send(Json.Write(new JObject { [what] = value }));

    /// <summary>Once nobody waits any more the line is cut: a late answer would bring the player where he no longer wants to be.</summary>
    async Task<bool> IsDone(Func<bool> condition)
    {
        (isRefused, IsAsking) = (false, true);
        var end = Time.Unscaled + Patience;
        // A socket that is gone ends the wait too, since no answer can come any more.
        await Wait.Until(() => condition() || isRefused || socket is null || Time.Unscaled > end);
        IsAsking = false;
        // Asked again, because the wait may have ended for any of the other reasons.
        if (condition())
            return true;
        LogOut();
        return false;
    }

    void Take(JObject news)
    {
        // If Player5 receives {"joined":"club_7","participants":["Player12"]}, both end up in the
        // list: the player is added by his own name, the others from the array.
        if (news["joined"].ToText() is { Length: > 0 } joined)
        {
            Channel = joined;
            Add(name);
            foreach (var other in news["participants"] as JArray ?? [])
                Add(other.ToText());
        }
        else if (news["left"] is not null)
        {
            Empty();
        }
        else if (news["added"].ToText() is { Length: > 0 } added)
        {
            Add(added);
        }
        else if (news["removed"] is { } removed && participants.Remove(removed.ToText(), out var gone))
        {
            gone.Dispose();
            Exited.Raise(gone);
        }
        // Read apart from the news above, so one message can carry both. Neither flag is ever
        // lowered here.
        IsLoggedIn |= news["logged_in"] is not null;
        isRefused |= news["refused"] is not null;
    }

    void Add(string player)
    {
        // A name already present keeps its participant, which would otherwise be replaced without
        // being disposed of. Names that hold no player id are passed over.
        if (participants.ContainsKey(player) || !VoiceChat.TryReadId(player, out var id))
            return;
        var participant = participants[player] = new(id);
        Joined.Raise(participant);
    }

    /// <summary>The speaker's id comes before the sound.</summary>
    void Hear(byte[] sound)
    {
        // The id takes 8 bytes, so a message of 28 holds 20 of sound. The length is checked first,
        // because reading the id from fewer bytes would throw. Sound from somebody not in the
        // channel is dropped.
        if (
            sound.Length > sizeof(long)
            && participants.TryGetValue(VoiceChat.NameOf(BinaryPrimitives.ReadInt64LittleEndian(sound)), out var speaker)
        )
            speaker.Hear(sound.AsSpan(sizeof(long)));
    }

    void End(ISocket ended)
    {
        if (ended != socket)
            return;
        socket = null;
        Forget();
        // Comes last, so that whoever listens finds the line logged out and empty and can start
        // anew.
        Lost.Raise();
    }

    void Forget()
    {
        IsLoggedIn = false;
        Empty();
    }

    /// <summary>
    /// Raises no Exited for those it removes; VoiceChat reports the change as a whole.
    /// </summary>
    void Empty()
    {
        Channel = "";
        foreach (var participant in participants.Values)
            participant.Dispose();
        participants.Clear();
    }
}
