/*
 * Offers the two card styles in a popup with a confirm button. Confirming runs Send, which stores
 * the chosen style and dismisses the popup. Change dismisses it without storing anything as soon
 * as the game needs the player.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ChooseCardStylePopup>("Prefabs/Popups/Games/ChooseCardStylePopup")]

namespace Quorzel;

/// <summary>Asks a player once how cards are to look. What the game asks comes first: then it waits for the start of the next.</summary>
sealed class ChooseCardStylePopup : StateWidget, ITemplate
{
    /// <summary>
    /// Send and Change dismiss by this id, so the popup has to be shown under it.
    /// </summary>
    public const string Id = "cards_style";

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:player_turn", "change:popups"];

    public required CardStyleChoice cardStyle { get; init; }

    public static SceneObject Build()
    {
        var popup = new ChooseCardStylePopup { cardStyle = CardStyleChoice.Build(out var cards) };
        return new PopupPanel("ChooseCardStylePopup", "packs")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("ingame.card_style.title"),
                PopupPanel.Field("Body", cards, PopupPanel.Line("Message", "ingame.card_style.message", Theme.Body1, Theme.Ivory)),
                new GenericButton("Choose")
                {
                    Surface = Theme.Buttons.Green,
                    Term = "confirm",
                    Clicked = { popup.Send },
                },
            },
        };
    }

    public void Send()
    {
        CardStyleChoice.Store(cardStyle.Chosen);
        Object.SetActive(false);
        // Store changes a setting and not the state of the game, so the event is raised by hand
        // for whoever listens to it.
        GameEventManager.TriggerEvent("change:gs:state");
        PopupsScheduler.Dismiss(Id);
    }

    public override void Change()
    {
        // Before the start nothing closes the popup. Without a game module only the player's own
        // turn does.
        if (!GameStore.IsWaitingToStart() && (GameStore.IsMyTurn() || GameStore.gameModule?.GetCurrentLB(false) is { Length: > 0 }))
            PopupsScheduler.Dismiss(Id);
    }

    protected override void WhenEnabled()
    {
        // Goes back to Default each time the popup is enabled, so confirming without pressing a
        // card stores Default.
        cardStyle.Choose(LocalConsts.CardStyle.Default);
        base.WhenEnabled();
    }
}
