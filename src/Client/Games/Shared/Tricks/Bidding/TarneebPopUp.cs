/*
 * Shows the suit buttons and sends the chosen trump to the game as a "tarneeb" action, then hides
 * itself. The component is made first so that its method can be the buttons' callback.
 */
using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.TarneebPopUp>("Prefabs/Popups/Games/All/TarneebPopUp")]

namespace Quorzel;

/// <summary>Asks whoever has won the bidding for the trump.</summary>
public sealed class TarneebPopUp : Component, ITemplate
{
    public static SceneObject Build()
    {
        var popup = new TarneebPopUp();
        return QuestionPopup.Build("TarneebPopUp", "ingame.trump.title", popup, SuitButtons.Build(popup.ChooseTarneeb));
    }

    public void ChooseTarneeb(int tarneeb)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "tarneeb", ["tarneeb"] = tarneeb });
        Object.SetActive(false);
    }
}
