namespace Quorzel.Shared.UI.Settings;

/// <summary>The player has flipped a switch of the settings.</summary>
public sealed class SettingsToggleStateEvent(string eventName, bool state) : AbstractEvent(eventName)
{
    public bool state = state;
}
