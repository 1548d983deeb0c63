namespace Quorzel;

/// <summary>The header of a screen: its title and buttons.</summary>
public sealed partial class HeaderTitle : Component
{
    /// <summary>Shows the title and the buttons of the active screen.</summary>
    public void LoadSceneTitle() => NotYet.Say("The header's title");

    public void SetTitle(string val) { }
}
