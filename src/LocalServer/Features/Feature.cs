using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer.Features;

/// <summary>
/// All that one feature of the client asks of the server, entered by `[assembly: Feature&lt;Friends&gt;]` above the
/// class. A feature overrides what it has. Its own fields last as long as the server, its records longer.
/// </summary>
abstract class Feature
{
    public ServerState State { get; init; } = null!;

    /// <summary>The value of every setting that chooses a newer screen: one start option turns them all off.</summary>
    protected bool NewerScreens => State.Options.NewerScreens;

    public virtual void AddRequests(RouteTable requests)
    {
    }

    public virtual void AddCalls(CallTable calls)
    {
    }

    /// <summary>What all clients are told, and keep until anything of it changes.</summary>
    public virtual JObject Constants(Uri server) => [];

    /// <summary>The switches that the player's client is given; all others stay off.</summary>
    /// <param name="visit">Tells the player, the language and the server's address.</param>
    public virtual JObject Settings(ApiRequest visit) => [];

    /// <summary>What players are told of their own account.</summary>
    public virtual JObject Profile(Account player, Uri server) => [];

    /// <summary>Pictures that clients download by address, beyond those that ship with them.</summary>
    public virtual IEnumerable<ContentPicture> Content => [];

    /// <summary>What the account keeps for this feature. Call <see cref="Save"/> after a change.</summary>
    protected T RecordOf<T>(Account player) where T : class, new() => player.Record<T>(GetType().Name);

    protected void Save() => State.Accounts.Save();
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
abstract class FeatureAttribute : Attribute
{
    public abstract Feature Create(ServerState state);
}

sealed class FeatureAttribute<T> : FeatureAttribute where T : Feature, new()
{
    public override Feature Create(ServerState state) => new T { State = state };
}
