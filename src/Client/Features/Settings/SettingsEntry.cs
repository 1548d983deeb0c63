namespace Quorzel.Shared.UI.Settings;

public enum SettingsSection { Touch, People, Account }

/// <summary>A row of the settings. What it builds stands at the row's end in place of the arrow, such as a switch.</summary>
public abstract class SettingsEntry : EntryButton
{
    public abstract SettingsSection Section { get; }
}
