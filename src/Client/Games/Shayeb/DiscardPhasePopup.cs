[assembly: Template<Quorzel.DiscardPhasePopup>("Prefabs/Popups/Games/Shayeb/DiscardPhasePopup")]

namespace Quorzel;

/// <summary>Explains the first part of a hand, for those who have not played yet. Hand and buttons stay free.</summary>
abstract class DiscardPhasePopup : ITemplate
{
    public static SceneObject Build()
    {
        var panel = TablePopup.Panel("DiscardPhasePopup");
        panel.Children.Add(TablePopup.Title("in_game.shayeb.discard"));
        panel.Children.Add(TablePopup.Text("in_game.shayeb.discard.meaning"));
        return panel;
    }
}
