using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.CallOrBidPopUp>("Prefabs/Popups/Games/Estimation/DashCallOrBidPopUp")]
[assembly: Template<Quorzel.AvoidOrRedealPopUp>("Prefabs/Popups/Games/Estimation/AvoidOrRedealPopUp")]

namespace Quorzel;

/// <summary>Asks, before any bid, whether the player will take no trick at all.</summary>
sealed class CallOrBidPopUp : Component, ITemplate
{
    public static SceneObject Build()
    {
        var popup = new CallOrBidPopUp();
        return QuestionPopup.Build(
            "DashCallOrBidPopUp",
            "estimation.dash.title",
            popup,
            TablePopup.Text("estimation.dash.rule"),
            new GenericButton("BidButton")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.ButtonM,
                Term = "estimation.dash.no",
                Clicked = { popup.Bid },
            },
            new GenericButton("DashButton")
            {
                Surface = Theme.Buttons.Outline,
                Type = Theme.ButtonM,
                Term = "games.estimation.dash_call",
                Clicked = { popup.BlindDash },
            }
        );
    }

    // The table answers with the popup for those who wait.
    public void Bid() => GameStore.UpdateGameState(new JObject { ["action"] = "blind_dash" });

    public void BlindDash() => GameStore.UpdateGameState(new JObject { ["action"] = "blind_dash", ["blind_dash"] = true });
}

/// <summary>Whoever lacks a suit may have the cards dealt anew.</summary>
sealed class AvoidOrRedealPopUp : Component, ITemplate
{
    public static SceneObject Build()
    {
        var popup = new AvoidOrRedealPopUp();
        return QuestionPopup.Build(
            "AvoidOrRedealPopUp",
            "estimation.avoid.title",
            popup,
            TablePopup.Text("estimation.avoid.rule"),
            new GenericButton("Avoid")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.ButtonM,
                Icon = "avoid",
                Term = "estimation.avoid",
                Clicked = { () => popup.Answer("avoid") },
            },
            new GenericButton("Redeal")
            {
                Surface = Theme.Buttons.Outline,
                Type = Theme.ButtonM,
                Icon = "redeal",
                Term = "estimation.redeal",
                Clicked = { () => popup.Answer("redeal") },
            }
        );
    }

    void Answer(string action)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = action });
        Object.SetActive(false);
    }
}
