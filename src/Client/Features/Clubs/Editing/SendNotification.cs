/*
 * Takes a short text and sends it to the members of the open club through
 * ClubsActions.SendNotification, with the Send button disabled while the field is empty.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.SendNotification>("Clubs/SendNotificationPopup")]

namespace Quorzel;

/// <summary>Writes to all members of the open club, who are notified of it.</summary>
sealed class SendNotification : GenericPopupRenderer, ITemplate
{
    const float TextHeight = 280;
    const int Longest = 100;

    public required TextField input { get; init; }
    public required DesignButton submit { get; init; }

    public static SceneObject Build()
    {
        var (area, submit) = (
            new TextArea("Notification", TextHeight, Longest) { Term = "clubs.notification.write", IsFirst = true },
            new DesignButton("Send") { Term = "Send" }
        );
        return new PopupPanel("SendNotification", "notifications")
        {
            Components =
            {
                new SendNotification { input = area.Component, submit = submit },
            },
            Children = { PopupPanel.Header("clubs.send_notification"), area, submit },
        };
    }

    /// <summary>
    /// The listeners are set up on enabling, and the button is then brought into line with whatever
    /// the field holds.
    /// </summary>
    protected override void WhenEnabled()
    {
        Listen(input.ValueChanged, text => submit.Component.SetDisableState(text == ""));
        // The text is read at the press, so it is the latest one.
        Listen(submit.Clicked, () => ClubsActions.SendNotification(input.Text));
        // ValueChanged tells of later changes only, so without this call an empty field would
        // leave the button as it was built until the first key.
        submit.Component.SetDisableState(input.Text == "");
    }
}
