using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ResignPopup>("Prefabs/Popups/Games/ResignPopUp")]

namespace Quorzel;

/// <summary>Asks before a game is given up.</summary>
public sealed class ResignPopup : Component, ITemplate
{
    public static SceneObject Build()
    {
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

    public void Resign()
    {
        GameStore.gameModule?.Resign();
        PopupsScheduler.Dismiss();
    }

    public void Cancel() => PopupsScheduler.Dismiss();
}
