using System.Security.Cryptography;
using System.Text;

namespace Quorzel;

/// <summary>Preferences that nobody can read in the file.</summary>
sealed class SealedPreferences(Preferences preferences, Vault vault)
{
    // Without a key they still hold for the run.
    readonly Dictionary<string, string> opened = [];

    public string Read(string key)
    {
        if (!opened.TryGetValue(key, out var value))
            opened[key] = value = Open(key);
        return value;
    }

    public void Write(string key, string value)
    {
        opened[key] = value;
        try
        {
            preferences.Set(key, value == "" ? "" : Convert.ToBase64String(vault.Seal(Encoding.UTF8.GetBytes(value), key)));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // What was sealed before stays, for the key may be there again at the next start.
            Log.Warning($"There is no key to seal '{key}' with, so it is lost at the end: {exception.Message}");
        }
    }

    public void Delete(string key)
    {
        opened.Remove(key);
        preferences.Delete(key);
    }

    string Open(string key)
    {
        var kept = preferences.GetText(key);
        if (kept == "")
            return "";
        try
        {
            return Encoding.UTF8.GetString(vault.Open(Convert.FromBase64String(kept), key));
        }
        catch (Exception exception)
            when (exception is CryptographicException or FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The stored '{key}' cannot be opened: {exception.Message}");
            return "";
        }
    }
}
