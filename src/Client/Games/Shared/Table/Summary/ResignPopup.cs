/*
 * Asks the player to confirm giving up, with one button to stay and one to resign. Build wires
 * both buttons to the same component that it puts on the panel. Resigning goes through the game
 * module and then closes the popup, while staying only closes it. If the game finishes meanwhile,
 * Change takes the question away.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ResignPopup>("Prefabs/Popups/Games/ResignPopUp")]

namespace Quorzel;

/// <summary>Asks before a game is given up.</summary>
public sealed class ResignPopup : StateWidget, ITemplate
{
    public const string Id = "resign_popup";

    protected override string[] events { get; } = ["change:gs:state"];

    public static SceneObject Build()
    {
        // Made first, because the buttons below bind to the methods of this instance.
        var popup = new ResignPopup();
        return new PopupPanel("ResignPopUp", "resign")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("ingame.resign.title"),
                PopupPanel.Field("Body", PopupPanel.Line("Message", "ingame.resign.message", Theme.Body1, Theme.Ivory)),
                PopupPanel.Buttons(
                    new GenericButton("Cancel")
                    {
                        Surface = Theme.Buttons.Green,
                        Term = "ingame.popups.stay",
                        Clicked = { popup.Cancel },
                    },
                    new GenericButton("Resign")
                    {
                        Surface = Theme.Buttons.Outline,
                        Term = "ingame.resign",
                        Clicked = { popup.Resign },
                    }
                ),
            },
        };
    }

    /// <summary>Nobody has to be asked any more, and the summary lies below.</summary>
    public override void Change()
    {
        // Dismissed by its Id, so that this popup is the one meant.
        if (GameStore.IsFinished())
            PopupsScheduler.Dismiss(Id);
    }

    public void Resign()
    {
        // Without a module nothing is sent, but the popup still closes.
        GameStore.gameModule?.Resign();
        PopupsScheduler.Dismiss();
    }

    public void Cancel() => PopupsScheduler.Dismiss();
}
