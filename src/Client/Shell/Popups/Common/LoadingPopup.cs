using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Popups.LoadingPopup>("LoadingPopup")]

namespace Quorzel.Shared.UI.Popups;

/// <summary>Covers the screen while something is under way that the player has to wait for.</summary>
abstract class LoadingPopup : ITemplate
{
    public static SceneObject Build() => new LoadingStar("LoadingPopup");
}
