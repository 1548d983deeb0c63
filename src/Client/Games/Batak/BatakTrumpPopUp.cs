using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.BatakTrumpPopUp>("Prefabs/Popups/Games/Batak/TarneebPopUp")]

namespace Quorzel;

/// <summary>Asks whoever has won the bidding for the trump.</summary>
sealed class BatakTrumpPopUp : Component, ITemplate
{
    public static SceneObject Build()
    {
        var popup = new BatakTrumpPopUp();
        return QuestionPopup.Build("TarneebPopUp", "ingame.trump.title", popup, SuitButtons.Build(popup.ChooseTrump));
    }

    public void ChooseTrump(int trump)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "select_trump", ["suit"] = trump });
        Object.SetActive(false);
    }
}
