namespace Quorzel;

/// <summary>Shows the player's tokens under the header of those screens that have room for them.</summary>
public sealed partial class InfoBarController : Component
{
    /// <summary>None before the bar exists.</summary>
    public static InfoBarController? ins => null;

    public void EnableInfoBar(string sceneName) => NotYet.Say("The info bar");
}
