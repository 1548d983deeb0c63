/*
 * Builds the object tree for the "ConnectionLostPopup" template. The component gets the button and
 * the label inside it from here, and relies on both: WhenStarted binds the click, and the
 * animation adds its dots to the label.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.ConnectionLostPopup>("ConnectionLostPopup")]

namespace Quorzel;

public sealed partial class ConnectionLostPopup : ITemplate
{
    public static SceneObject Build()
    {
        // A plain text, since the component adds to it.
        var reconnect = new GenericButton("Reconnect") { Surface = Theme.Buttons.Green, Text = I18n.T("connection_lost.reconnect") };
        // The button is made beforehand because it is used twice, for the component's fields and
        // in the button row.
        return new PopupPanel("ConnectionLostPopup", "offline")
        {
            Components =
            {
                new ConnectionLostPopup { reconnectButton = reconnect.Component, buttonText = reconnect.Object.GetInChildren<Label>() },
            },
            Children =
            {
                PopupPanel.Header("connection_lost.title"),
                PopupPanel.Field("Body", PopupPanel.Line("Message", "connection_lost.message", Theme.Body1, Theme.Ivory)),
                PopupPanel.Buttons(reconnect),
            },
        };
    }
}
