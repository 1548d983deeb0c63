using Newtonsoft.Json.Linq;

namespace Quorzel.Shared.UI.Auth.Accounts;

public static partial class AccountHelper
{
    /// <summary>The answer says that the account is banned.</summary>
    public static bool IsBannedError(JObject answer) => answer["error"] is JObject error && error["code"]?.ToString() == "105";
}
