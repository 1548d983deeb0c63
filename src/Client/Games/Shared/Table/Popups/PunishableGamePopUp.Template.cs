using Quorzel.Interface;

[assembly: Template<Quorzel.PunishableGamePopUp>("Prefabs/Popups/Games/LeavingPunishmentPopup")]

namespace Quorzel;

public sealed partial class PunishableGamePopUp : ITemplate
{
    public static SceneObject Build()
    {
        var stay = new GenericButton("Stay") { Surface = Theme.Buttons.Green, Term = "ingame.popups.stay" };
        var leave = new GenericButton("LeaveGame") { Surface = Theme.Buttons.Outline, Term = "ingame.popups.leave" };
        var message = PopupPanel.Line("Message", "ingame.leave_game", Theme.Body1, Theme.Ivory);
        var penalty = Theme.Display3.Label(Theme.Coral);
        var badge = new SceneObject("Penalty") { Components = { penalty } };
        return new PopupPanel("LeavingPunishmentPopup", "leave")
        {
            Components =
            {
                new PunishableGamePopUp
                {
                    cancelButton = stay.Component,
                    leaveButton = leave.Component,
                    translations = message.Get<LocalizedText>()!,
                    fiveHundred = badge,
                    xpTextContainer = penalty,
                },
            },
            Children =
            {
                PopupPanel.Header("ingame.popups.leave_title"),
                PopupPanel.Field("Body", badge, message),
                PopupPanel.Buttons(stay, leave),
            },
        };
    }
}
