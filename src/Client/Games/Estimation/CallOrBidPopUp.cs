/*
 * Two questions put to the player before play, each built by QuestionPopup around a component that
 * sends the answer as an action to the game state. CallOrBidPopUp also listens to the state while
 * it is open, since the calls of others can close off one of its answers. AvoidOrRedealPopUp has
 * fixed answers and hides itself after either of them.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.Estimation;

[assembly: Template<Quorzel.CallOrBidPopUp>("Prefabs/Popups/Games/Estimation/DashCallOrBidPopUp")]
[assembly: Template<Quorzel.AvoidOrRedealPopUp>("Prefabs/Popups/Games/Estimation/AvoidOrRedealPopUp")]

namespace Quorzel;

/// <summary>Asks, before any bid, whether the player will take no trick at all.</summary>
sealed class CallOrBidPopUp : StateWidget, ITemplate
{
    /// <summary>
    /// The second event brings in calls made by others while the question is open.
    /// </summary>
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:blind_dash"];

    public required LocalizedText rule { get; init; }
    public required GenericButton dash { get; init; }

    public static SceneObject Build()
    {
        var rule = TablePopup.Text("estimation.dash.rule");
        var dash = new GenericButton("DashButton")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Term = "games.estimation.dash_call",
        };
        // The component needs the finished button, and the button needs the component's method, so
        // the listener is added last.
        var popup = new CallOrBidPopUp { rule = rule.Get<LocalizedText>()!, dash = dash };
        dash.Clicked.AddListener(popup.BlindDash);
        return QuestionPopup.Build(
            "DashCallOrBidPopUp",
            "estimation.dash.title",
            popup,
            rule,
            new GenericButton("BidButton")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.ButtonM,
                Term = "estimation.dash.no",
                Clicked = { popup.Bid },
            },
            dash
        );
    }

    /// <summary>Others may call it while the player thinks.</summary>
    public override void Change()
    {
        // Counts the players whose entry is true. With no list in the state the count is 0. The
        // button goes off once the count reaches MostZeros and comes back if the state falls below
        // it.
        dash.Interactable = (GameStore.Read("hs.blind_dash") ?? new JArray()).Count(hasCalled => (bool)hasCalled) < Estimates.MostZeros;
        // The text follows the button, so a player who can't press it reads why.
        rule.Term = dash.Interactable ? "estimation.dash.rule" : "estimation.dash.taken";
    }

    // The table answers with the popup for those who wait.
    public void Bid() => GameStore.UpdateGameState(new JObject { ["action"] = "blind_dash" });

    /// <summary>
    /// Same action as Bid, told apart by the extra field. Neither hides the popup here.
    /// </summary>
    public void BlindDash() => GameStore.UpdateGameState(new JObject { ["action"] = "blind_dash", ["blind_dash"] = true });
}

/// <summary>Whoever lacks a suit may have the cards dealt anew.</summary>
sealed class AvoidOrRedealPopUp : Component, ITemplate
{
    public static SceneObject Build()
    {
        // Made before the buttons because their click handlers hold on to it.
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

    /// <summary>
    /// The action is the bare word that the button passes, "avoid" or "redeal".
    /// </summary>
    void Answer(string action)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = action });
        // Hidden without waiting for the state, so a second click can't send another answer.
        Object.SetActive(false);
    }
}
