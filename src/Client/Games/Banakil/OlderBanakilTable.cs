[assembly: Template<Quorzel.OlderBanakilTable>("Scenes/Games/Deprecated/Banakil")]
[assembly: Template<Quorzel.OlderBanakilTable>("Scenes/Games/Deprecated/BanakilLandscape")]

namespace Quorzel;

/// <summary>The longest melds come first. Those of the player's side begin at the lower edge, the others at the upper one.</summary>
abstract class OlderBanakilTable : ITemplate
{
    public static SceneObject Build() =>
        BanakilTable.Build(OlderMeldPanel.Build(), ChildAlignment.HorizontaLeftLower, ChildAlignment.HorizontaLeftUpper);
}
