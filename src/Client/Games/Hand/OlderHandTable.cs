[assembly: Template<Quorzel.OlderHandTable>("Scenes/Games/Deprecated/Hand")]
[assembly: Template<Quorzel.OlderHandTable>("Scenes/Games/Deprecated/HandLandscape")]

namespace Quorzel;

/// <summary>The same table with the older panel, which offers its button only to those who may lay something down.</summary>
abstract class OlderHandTable : ITemplate
{
    public static SceneObject Build() => HandTable.Build(OlderMeldPanel.Build());
}
