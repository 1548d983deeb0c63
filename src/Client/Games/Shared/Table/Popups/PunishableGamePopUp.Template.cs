using Quorzel.Interface;

[assembly: Template<Quorzel.PunishableGamePopUp>("Prefabs/Popups/Games/LeavingPunishmentPopup")]

namespace Quorzel;

public sealed partial class PunishableGamePopUp : ITemplate
{
    public static SceneObject Build()
    {
        var stay = new GenericButton("Stay") { Surface = Theme.Buttons.Green, Term = "ingame.popups.stay" };
        var leave = new GenericButton("LeaveGame") { Surface = Theme.Buttons.Outline, Term = "ingame.popups.leave" };
        var watch = new GenericButton("WatchAndLeave")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "eye",
            Type = Theme.ButtonM,
            Term = "in_game.popups.leave_game.confirmation_message.leave_and_watch",
            Object = { ActiveSelf = false },
        };
        var (counter, loading) = (
            Theme.Title2.Label(Theme.BrassLight),
            new Row("Loading", alignment: Alignment.MiddleCenter) { Object = { ActiveSelf = false }, Children = { new LoadingStar() } }
        );
        var message = PopupPanel.Line("Message", "ingame.leave_game", Theme.Body1, Theme.Ivory);
        var penalty = Theme.Display3.Label(Theme.Coral);
        var badge = new Words("Penalty", penalty);
        var panel = new PopupPanel("LeavingPunishmentPopup", "leave");
        panel.Components.Add(
            new PunishableGamePopUp
            {
                cancelButton = stay.Component,
                leaveButton = leave.Component,
                watchAndLeaveBtn = watch.Component,
                loadingCircle = loading,
                counterText = counter,
                translations = message.Get<LocalizedText>()!,
                fiveHundred = badge,
                xpTextContainer = penalty,
                icon = panel.Icon!.Image,
                staying = stay.Object.GetInChildren<LocalizedText>(includeInactive: true)!,
            }
        );
        foreach (
            var part in (SceneObject[])
                [
                    PopupPanel.Header("ingame.popups.leave_title"),
                    PopupPanel.Field("Body", badge, message, new Words("Counter", counter) { Object = { ActiveSelf = false } }, loading),
                    PopupPanel.Buttons(stay, leave, watch),
                ]
        )
            panel.Children.Add(part);
        return panel;
    }
}
