[assembly: Template<Quorzel.TawlaSummaryPopup>(Quorzel.TawlaSummaryPopup.Path)]

namespace Quorzel;

/// <summary>Tells which rule has decided the game before all pawns were home.</summary>
public sealed class TawlaSummaryPopup : EndingPopup, ITemplate
{
    internal const string Path = "Prefabs/Popups/Games/Tawla/TawlaSummaryPopup";

    public static SceneObject Build() => Build<TawlaSummaryPopup>("ingame.tawla.player_filled_first_quarter");
}
