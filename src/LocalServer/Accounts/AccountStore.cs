using System.Security.Cryptography;
using System.Text;
using Quorzel.LocalServer.Storage;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The accounts, and the one file that keeps them.</summary>
sealed class AccountStore
{
    const int SessionsPerAccount = 8;

    readonly string? file;
    readonly Action<Exception> report;
    readonly List<Account> players;
    readonly Dictionary<long, Account> others = [];

    /// <param name="folder">Null keeps them in memory.</param>
    /// <param name="report">Told when they cannot be written. They last as long as the server then.</param>
    public AccountStore(string? folder, Action<Exception> report)
    {
        this.report = report;
        file = folder is null ? null : Path.Combine(folder, "accounts.json");
        players = file is null ? [] : JsonFile.Read<List<Account>>(file);
    }

    /// <summary>Those who play here, without the residents.</summary>
    public IReadOnlyList<Account> Players => players;

    /// <summary>Those who fill tables and friends lists.</summary>
    public IEnumerable<Account> Residents => Resident.All.Select(resident => Find(resident.Id)!);

    /// <summary>A player, or one of those who only live here. These begin afresh with each start of the server.</summary>
    public Account? Find(long id)
    {
        if (id >= Account.FirstPlayer) return players.Find(account => account.Id == id);
        if (!others.TryGetValue(id, out var known) && Resident.AccountOf(id) is { } resident) others[id] = known = resident;
        return known;
    }

    public Account? FindByDevice(string device)
    {
        var digest = Digest(device);
        return players.Find(account => account.Devices.Exists(known => known.Digest == digest));
    }

    /// <summary>Lets a device sign in to this account, and to no other.</summary>
    public Device AddDevice(Account account, string device)
    {
        var digest = Digest(device);
        if (account.Devices.Find(known => known.Digest == digest) is { } old) return old;
        foreach (var other in players) other.Devices.RemoveAll(known => known.Digest == digest);
        var added = new Device { Digest = digest, ShownId = RandomNumberGenerator.GetHexString(12, lowercase: true) };
        account.Devices.Add(added);
        Save();
        return added;
    }

    public void ForgetDevice(string device)
    {
        var digest = Digest(device);
        if (players.Sum(account => account.Devices.RemoveAll(known => known.Digest == digest)) > 0) Save();
    }

    public Account? FindBySession(string? session)
    {
        if (string.IsNullOrEmpty(session)) return null;
        var digest = Digest(session);
        return players.Find(account => account.Sessions.Contains(digest));
    }

    public Account Create(string device, LocalServerOptions options)
    {
        var account = NewPlayer.Create(players.Select(other => other.Id + 1).Append(Account.FirstPlayer).Max(), options);
        players.Add(account);
        AddDevice(account, device);
        return account;
    }

    /// <summary>Signs the player in once more; the value returned is known to nobody else.</summary>
    public string OpenSession(Account account)
    {
        var session = RandomNumberGenerator.GetHexString(64, lowercase: true);
        account.Sessions.Add(Digest(session));
        if (account.Sessions.Count > SessionsPerAccount) account.Sessions.RemoveAt(0);
        Save();
        return session;
    }

    public void Save()
    {
        if (file is null) return;
        try
        {
            JsonFile.Write(file, players);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            report(error);
        }
    }

    static string Digest(string secret) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
