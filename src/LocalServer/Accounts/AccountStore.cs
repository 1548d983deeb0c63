using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The accounts, and the one file that keeps them.</summary>
sealed class AccountStore
{
    const int SessionsPerAccount = 8;

    readonly string? file;
    readonly Action<Exception> report;
    readonly List<Account> accounts;

    /// <param name="folder">Null keeps them in memory.</param>
    /// <param name="report">Told when they cannot be written. They last as long as the server then.</param>
    public AccountStore(string? folder, Action<Exception> report)
    {
        this.report = report;
        file = folder is null ? null : Path.Combine(folder, "accounts.json");
        accounts = file is null ? [] : Read(file);
    }

    public Account? Find(long id) => accounts.Find(account => account.Id == id);

    public Account? FindByDevice(string device)
    {
        var digest = Digest(device);
        return accounts.Find(account => account.Device == digest);
    }

    public void ForgetDevice(string device)
    {
        if (FindByDevice(device) is not { } account) return;
        account.Device = "";
        Save();
    }

    public Account? FindBySession(string? session)
    {
        if (string.IsNullOrEmpty(session)) return null;
        var digest = Digest(session);
        return accounts.Find(account => account.Sessions.Contains(digest));
    }

    public Account Create(string device, int premiumDays)
    {
        var account = NewPlayer.Create(accounts.Count == 0 ? 1001 : accounts.Max(other => other.Id) + 1);
        account.Device = Digest(device);
        account.PremiumDays = premiumDays;
        accounts.Add(account);
        Save();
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
            Write(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            report(error);
        }
    }

    void Write(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var next = file + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(next, options))
        {
            stream.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(accounts, Formatting.Indented)));
            stream.Flush(flushToDisk: true);
        }
        File.Move(next, file, overwrite: true);
    }

    static List<Account> Read(string file)
    {
        if (!File.Exists(file)) return [];
        try
        {
            return JsonConvert.DeserializeObject<List<Account>>(File.ReadAllText(file), Account.Reading) ?? [];
        }
        catch (JsonException)
        {
            File.Move(file, file + ".unreadable", overwrite: true);
            return [];
        }
    }

    static string Digest(string secret) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
