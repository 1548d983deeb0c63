using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

/// <summary>
/// All that one feature of the client asks of the server, entered by `[assembly: Feature&lt;Friends&gt;]` above the
/// class. A feature overrides what it has. Its own fields last as long as the server, its records longer.
/// </summary>
abstract class Feature
{
    static readonly JObject nothing = [];

    public ServerState State { get; init; } = null!;

    /// <summary>The value of every setting that chooses a newer screen: one start option turns them all off.</summary>
    protected bool NewerScreens => State.Options.NewerScreens;

    public virtual void AddRequests(RouteTable requests) { }

    public virtual void AddCalls(CallTable calls) { }

    /// <summary>What all clients are told, and keep until anything of it changes.</summary>
    public virtual JObject Constants(Uri server) => [];

    /// <summary>The switches that the player's client is given; all others stay off.</summary>
    /// <param name="visit">Tells the player, the language and the server's address.</param>
    public virtual JObject Settings(ApiRequest visit) => [];

    /// <summary>What everybody is told of a player wherever he is seen: at a table, in a list, on a message.</summary>
    /// <param name="player">May be a resident.</param>
    public virtual JObject Card(Account player, Uri server) => nothing;

    /// <summary>What everybody is told besides on a player's profile page.</summary>
    /// <param name="player">May be a resident.</param>
    public virtual JObject Page(Account player, Uri server) => nothing;

    /// <summary>What only players themselves are told of their account.</summary>
    public virtual JObject Profile(Account player, Uri server) => nothing;

    /// <summary>Something of a player's account is another now.</summary>
    /// <param name="isSeen">Others see it too: his <see cref="Card"/> has changed.</param>
    public virtual void PlayerChanged(Account player, bool isSeen) { }

    /// <summary>When something of a player's is over by itself: then his <see cref="Card"/> and <see cref="Profile"/> are told anew.</summary>
    public virtual IEnumerable<DateTimeOffset> EndsOf(Account player) => [];

    /// <summary>What the state of a table holds for this feature. It may take the place of what tables say by themselves.</summary>
    /// <param name="seat">Whose clients get it; below 0 for watchers and recordings.</param>
    public virtual JObject AtTable(Table table, int seat) => nothing;

    /// <summary>The players of a table have been seated, and are about to play.</summary>
    public virtual void GameBegins(Table table) { }

    /// <summary>A player has left a table before the end of its game.</summary>
    public virtual void GameLeft(Table table, Account player) { }

    /// <summary>A game was played to its end.</summary>
    public virtual void GameEnded(Table table, GameResult result) { }

    /// <summary>He gives up his seat, or has lost it, before the game has begun.</summary>
    public virtual void SeatFreed(Table table, Account player) { }

    /// <summary>A game has begun and has no end: nobody could play on, or all players have left.</summary>
    public virtual void GameClosed(Table table) { }

    /// <summary>The server is ended in good order, and does not die: whoever plays now gives up his game.</summary>
    public virtual void ServerEnds() { }

    /// <summary>The ids of those who read and write in a channel that belongs to this feature; null for any other.</summary>
    public virtual IEnumerable<long>? MembersOf(string channel) => null;

    /// <summary>Some who read in a channel of this feature may not write there.</summary>
    /// <param name="kind">Of the message, such as "text".</param>
    public virtual bool MayWrite(Account player, string channel, string kind) => true;

    /// <summary>Whether somebody may delete messages of anybody in a channel of this feature; null where all delete their own.</summary>
    public virtual bool? MayDeleteIn(string channel, long player) => null;

    /// <summary>What was written in a channel of this feature before the first player came there, the oldest first.</summary>
    public virtual IEnumerable<EarlierMessage> SaidBefore(string channel) => [];

    /// <summary>What players can own, wear, use or send.</summary>
    public virtual IEnumerable<CatalogueItem> Items => [];

    /// <summary>Pictures that clients download by address, beyond those that ship with them.</summary>
    public virtual IEnumerable<ContentPicture> Content => [];

    /// <summary>What the account keeps for this feature. Call <see cref="Save()"/> after a change.</summary>
    protected T RecordOf<T>(Account player)
        where T : class, new() => player.Record<T>(GetType().Name);

    protected void Save() => State.Accounts.Save();

    /// <summary>What belongs to no account, such as a chat: a file of the feature's own. Call <see cref="Save(object)"/> after a change.</summary>
    /// <param name="name">Any text.</param>
    protected T FileOf<T>(string name)
        where T : class, new() => State.Files.Open<T>(GetType().Name, name);

    /// <param name="content">As <see cref="FileOf"/> gave it.</param>
    protected void Save(object content) => State.Files.Save(content);

    /// <inheritdoc cref="Save(object)"/>
    protected void Delete(object content) => State.Files.Delete(content);

    /// <summary>Why something is not done, for the player to read.</summary>
    protected static ApiAnswer Refuse(ApiRequest request, string arabic, string english) =>
        ApiAnswer.Refused(422, request.Say(arabic, english));

    protected static ApiAnswer TooDear(ApiRequest request) => Refuse(request, "ليس لديك ما يكفي من التوكنز.", "You have too few tokens.");

    /// <summary>Changes an account, and tells all who see it.</summary>
    protected void Change(Account player, Action change) => State.Belongings.Change(player, change);
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
abstract class FeatureAttribute : Attribute
{
    public abstract Feature Create(ServerState state);
}

sealed class FeatureAttribute<T> : FeatureAttribute
    where T : Feature, new()
{
    public override Feature Create(ServerState state) => new T { State = state };
}
