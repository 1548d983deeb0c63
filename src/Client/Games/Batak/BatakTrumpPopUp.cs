using Newtonsoft.Json.Linq;
using Quorzel.Rules.Batak;

[assembly: Template<Quorzel.BatakTrumpPopUp>("Prefabs/Popups/Games/Batak/TarneebPopUp")]

namespace Quorzel;

/// <summary>Asks whoever has won the bidding for the trump.</summary>
sealed class BatakTrumpPopUp : Component, ITemplate
{
    /// <summary>Why somebody is asked who has passed.</summary>
    public required SceneObject forced { get; init; }

    public static SceneObject Build()
    {
        var forced = TablePopup.Text("batak.forced");
        var popup = new BatakTrumpPopUp { forced = forced };
        return QuestionPopup.Build("TarneebPopUp", "ingame.trump.title", popup, forced, SuitButtons.Build(popup.ChooseTrump));
    }

    public void ChooseTrump(int trump)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "select_trump", ["suit"] = trump });
        Object.SetActive(false);
    }

    protected override void WhenEnabled() => forced.SetActive((int)GameStore.Read("hs.bid", 0) < BatakRules.LowestBid);
}
