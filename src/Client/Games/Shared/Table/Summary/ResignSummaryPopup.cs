/*
 * Builds the ending popup for a resignation, which ShowResign has created by Path and given its
 * term through Init.
 */
[assembly: Template<Quorzel.ResignSummaryPopup>(Quorzel.ResignSummaryPopup.Path)]

namespace Quorzel;

/// <summary>Tells who has given up.</summary>
public sealed class ResignSummaryPopup : EndingPopup, ITemplate
{
    internal const string Path = "Prefabs/Popups/Games/ResignSummaryPopup";

    public static SceneObject Build() => Build<ResignSummaryPopup>("ingame.resign_you_from_the_game");
}
