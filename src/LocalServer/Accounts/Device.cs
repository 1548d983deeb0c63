using System.Security.Cryptography;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>One that may sign in to an account.</summary>
sealed class Device
{
    /// <summary>Of its id, which nobody else may know.</summary>
    public string Digest { get; set; } = "";

    /// <summary>The digest of its latest session; empty for devices that were here before these were kept.</summary>
    public string Session { get; set; } = "";

    /// <summary>What players are shown in place of the id.</summary>
    public string ShownId { get; set; } = RandomNumberGenerator.GetHexString(12, lowercase: true);

    public string Model { get; set; } = "";

    public string System { get; set; } = "";

    public string Platform { get; set; } = "";

    public string Address { get; set; } = "";

    public DateTimeOffset LastSeen { get; set; }

    /// <param name="isThisOne">The player looks at the list there.</param>
    public JObject Describe(bool isThisOne) =>
        new()
        {
            ["current"] = isThisOne,
            ["device_model"] = Model,
            ["os_version"] = System,
            ["device_id"] = ShownId,
            // A desktop is served as if it were a phone, but need not be taken for one.
            ["platform"] = Model.StartsWith("Desktop", StringComparison.Ordinal) ? "desktop" : Platform,
            ["last_login_at"] = LastSeen,
            ["ip_address"] = Address,
        };
}
