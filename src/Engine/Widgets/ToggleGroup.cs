namespace Quorzel.Engine;

/// <summary>Toggles of which one at most is on. Choosing another reports the old one's "off" before the new one's "on".</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>A click on the chosen toggle switches it off.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on.</summary>
    public Toggle? Current => members.Find(static toggle => toggle.IsOn);

    internal bool HasOtherOn(Toggle toggle) => members.Exists(other => other.IsOn && other != toggle);

    /// <summary>One that joins while another is on goes off.</summary>
    internal void Add(Toggle toggle)
    {
        if (members.Contains(toggle))
            return;
        members.Add(toggle);
        if (toggle.IsOn && HasOtherOn(toggle))
            toggle.Switch(false, silently: true);
    }

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen, bool silently)
    {
        foreach (var toggle in members.ToArray())
        {
            if (toggle != chosen)
                toggle.Switch(false, silently);
        }
    }
}
