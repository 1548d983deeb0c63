namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The player has changed his name or picture.</summary>
/// <param name="source">The screen from which he did.</param>
public sealed class ProfileEditSourceEvent(string eventName, string source) : AbstractEvent(eventName)
{
    public string source = source;
}
