using System.Security.Cryptography;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer;

/// <summary>What requests, calls and timers share. They run one at a time, each under <see cref="Run"/>.</summary>
sealed class ServerState(LocalServerOptions options, TrafficLog log)
{
    readonly Lock gate = new();

    public LocalServerOptions Options { get; } = options;

    public TimeProvider Time => Options.Time;

    public TrafficLog Log { get; } = log;

    public Random Random { get; } =
        new(options.Seed ?? System.Security.Cryptography.RandomNumberGenerator.GetInt32(int.MaxValue));

    /// <summary>Signs what corrects clients.</summary>
    public ECDsa PatchKey { get; } = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    public AccountStore Accounts { get; } = new(options.DataFolder, log.AddFailure);

    public ConnectedPlayers Players { get; } = new();

    /// <summary>Told whenever somebody owns something new that is of use at tables.</summary>
    public event Action<Account>? BelongingsChanged;

    /// <summary>Lets opponents play the players' seats too.</summary>
    public bool PlaysForPlayers { get; set; }

    public CancellationTokenSource Closing { get; } = new();

    public void TellTableOf(Account player) => BelongingsChanged?.Invoke(player);

    public T Run<T>(Func<T> work)
    {
        lock (gate) return work();
    }

    public void Run(Action work)
    {
        lock (gate) work();
    }

    /// <summary>Works something out while everything else goes on, and then uses it.</summary>
    public async void Elsewhere<T>(Func<T> work, Action<T> use)
    {
        try
        {
            var result = await Task.Run(work, Closing.Token).ConfigureAwait(false);
            Run(() => use(result));
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.AddFailure(error);
        }
    }

    /// <summary>Does something later, unless the server closes first.</summary>
    public async void After(TimeSpan wait, Action work)
    {
        try
        {
            await Task.Delay(wait > TimeSpan.Zero ? wait : TimeSpan.Zero, Time, Closing.Token).ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
            Run(work);
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.AddFailure(error);
        }
    }
}
