using System.Security.Cryptography;
using System.Text;
using Quorzel.LocalServer.Storage;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The accounts, and the one file that keeps them.</summary>
sealed class AccountStore(KeptFiles files, FeatureFiles numbers)
{
    const string FileName = "accounts.json";
    const int SessionsPerAccount = 8;

    readonly List<Account> players = files.Read<List<Account>>(FileName);
    readonly Dictionary<long, Account> others = [];

    /// <summary>Those who play here, without the residents.</summary>
    public IReadOnlyList<Account> Players => players;

    /// <summary>Those who fill tables and friends lists.</summary>
    public IEnumerable<Account> Residents => Resident.All.Select(resident => Find(resident.Id)!);

    /// <summary>A player, or one of those who only live here. These begin afresh with each start of the server.</summary>
    public Account? Find(long id)
    {
        if (id >= Account.FirstPlayer)
            return players.Find(account => account.Id == id);
        if (!others.TryGetValue(id, out var known) && (Resident.AccountOf(id) ?? Character.AccountOf(id)) is { } resident)
        {
            // He has had the prizes of his levels.
            resident.HighestLevel = resident.Level;
            others[id] = known = resident;
        }
        return known;
    }

    /// <summary>One of the residents, or of their guests once all of those are known.</summary>
    public Account Stranger(Random random, IEnumerable<Account?> known)
    {
        var ids = known.Select(player => player?.Id).ToHashSet();
        long[] residents = [.. Resident.All.Select(resident => resident.Id).Where(id => !ids.Contains(id))];
        return Find(
            residents.Length > 0
                ? residents[random.Next(residents.Length)]
                : Enumerable.Range(Resident.FirstGuest, Resident.Guests).First(guest => !ids.Contains(guest))
        )!;
    }

    public Account? FindByDevice(string device)
    {
        var digest = Digest(device);
        return players.Find(account => account.Devices.Exists(known => known.Digest == digest));
    }

    public Account? FindByProof(Proof proof) => players.Find(account => account.Proofs.GetValueOrDefault(proof.Provider) == proof.Id);

    /// <summary>Lets a device sign in to this account, and to no other. A session of the account vouches for it, even if it has another id than before.</summary>
    public Device Welcome(Account account, string session, string device)
    {
        var (id, visit) = (Digest(device), Digest(session));
        foreach (var other in players.Where(other => other != account))
            other.Devices.RemoveAll(known => known.Digest == id);
        var welcome = account.Devices.Find(known => known.Digest == id);
        if (welcome is null && (welcome = account.Devices.Find(known => known.Session == visit || known.Session == "")) is null)
            account.Devices.Add(welcome = new());
        (welcome.Digest, welcome.Session) = (id, visit);
        return welcome;
    }

    /// <summary>Ends a session, and opens one of another account for the same device.</summary>
    public string Switch(Account from, string session, Account to)
    {
        var visit = Digest(session);
        from.Sessions.Remove(visit);
        var next = OpenSession(to);
        if (from.Devices.Find(known => known.Session == visit) is { } device)
        {
            from.Devices.Remove(device);
            device.Session = Digest(next);
            to.Devices.Add(device);
        }
        Save();
        return next;
    }

    /// <summary>Forgets the account for good.</summary>
    public void Remove(Account account)
    {
        players.Remove(account);
        Save();
    }

    /// <summary>Ends every session of the account but this one, and those of the devices that stay.</summary>
    /// <returns>False if there is no such device, or it is the one that asks.</returns>
    public bool SignOut(Account account, string shownId, string session)
    {
        if (account.Devices.Find(known => known.ShownId == shownId) is not { } device || IsAt(device, session))
            return false;
        account.Devices.Remove(device);
        var (visit, stay) = (Digest(session), account.Devices.Select(known => known.Session).ToHashSet());
        account.Sessions.RemoveAll(known => known != visit && !stay.Contains(known));
        Save();
        return true;
    }

    public void ForgetDevice(string device)
    {
        var digest = Digest(device);
        if (players.Sum(account => account.Devices.RemoveAll(known => known.Digest == digest)) > 0)
            Save();
    }

    public Account? FindBySession(string? session)
    {
        if (string.IsNullOrEmpty(session))
            return null;
        var digest = Digest(session);
        return players.Find(account => account.Sessions.Contains(digest));
    }

    public Account Create(LocalServerOptions options)
    {
        // Friends, clubs and chats remember also those who have gone.
        var last = players.Select(other => other.Id).Append(Account.FirstPlayer - 1).Max();
        var account = NewPlayer.Create(numbers.NextNumber("players", after: last), options);
        players.Add(account);
        Save();
        return account;
    }

    /// <summary>Signs the player in once more; the value returned is known to nobody else.</summary>
    public string OpenSession(Account account)
    {
        var session = RandomNumberGenerator.GetHexString(64, lowercase: true);
        account.Sessions.Add(Digest(session));
        if (account.Sessions.Count > SessionsPerAccount)
            account.Sessions.RemoveAt(0);
        Save();
        return session;
    }

    public void Save() => files.Note(FileName, players);

    /// <summary>Whether the session has begun on that device.</summary>
    public static bool IsAt(Device device, string session) => device.Session == Digest(session);

    static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
