using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BanakilTakePopUp>("Prefabs/Popups/Games/Banakil/BanakilTakePopUp")]

namespace Quorzel;

/// <summary>Shows all cards of the fire. Whoever takes one takes those above it too.</summary>
sealed class BanakilTakePopUp : StateWidget, ITemplate
{
    public const string Id = "banakil_take_popup",
        Path = "Prefabs/Popups/Games/Banakil/BanakilTakePopUp";

    FireRow fire = null!;
    GenericButton takeButton = null!;
    JToken? lowest;

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    public static SceneObject Build()
    {
        var popup = new BanakilTakePopUp();
        popup.fire = new FireRow { Chosen = popup.Select };
        popup.takeButton = new GenericButton("Take")
        {
            Surface = Theme.Buttons.Green,
            Term = "in_game.banakil.take",
            Interactable = false,
            Clicked = { popup.Take },
        };
        return new PopupPanel("BanakilTakePopUp", "fire")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("in_game.banakil.take.title"),
                TablePopup.Text("in_game.banakil.take.meaning"),
                FireRow.Build(popup.fire),
                popup.takeButton,
            },
        };
    }

    /// <summary>The turn has gone on, or a card has come in another way.</summary>
    public override void Change()
    {
        if (!GameStore.IsMyTurn() || GameStore.gameModule!.IStabbed() || GameStore.gameModule.ITookFromTable())
            PopupsScheduler.Dismiss(Id);
    }

    void Select(JToken card)
    {
        lowest = card;
        fire.Mark(card);
        takeButton.Interactable = true;
    }

    void Take()
    {
        if (lowest is null)
            return;
        GameStore.UpdateGameState(new JObject { ["action"] = "take_from_tf", ["card"] = lowest["id"] });
        PopupsScheduler.Dismiss(Id);
    }
}
