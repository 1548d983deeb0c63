using Quorzel.Interface;
using Quorzel.Shared.UI.Settings;

namespace Quorzel;

public enum SettingsSection
{
    Touch,
    People,
    Account,
}

/// <summary>A row of the settings, which opens something. What it builds, such as a value, stands before the arrow at the row's end.</summary>
public abstract class SettingsEntry : EntryButton
{
    public abstract SettingsSection Section { get; }

    /// <summary>Opens what belongs to the account.</summary>
    private protected SettingsProfileRenderer Profile => Object.Get<SettingsProfileRenderer>()!;
}

/// <summary>A row with a switch, which a press anywhere on the row moves.</summary>
public abstract class SettingsSwitch : SettingsEntry
{
    QuorzelGenericToggle toggle = null!;

    public abstract bool IsOn { get; }

    public abstract void Turn(bool isOn);

    public sealed override SceneObject Build()
    {
        var control = new SettingSwitch("Switch");
        toggle = control.Component;
        toggle.thisButton!.IsForPointer = true;
        return control;
    }

    public sealed override void Press() => toggle.thisButton!.Clicked.Raise();

    public override void Change()
    {
        if (toggle.isOn != IsOn)
            toggle.ForceToggle(IsOn);
    }

    protected override void WhenStarted() => toggle.AddListener(Turn);
}
