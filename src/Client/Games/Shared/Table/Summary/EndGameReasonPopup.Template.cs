/*
 * Builds the panel and hands its description and button to the component, which OnPopupLoaded
 * later fills with the term and callback.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.EndGameReasonPopup>("Prefabs/Popups/Games/EndGameReasonPopup")]

namespace Quorzel;

public sealed partial class EndGameReasonPopup : ITemplate
{
    public static SceneObject Build()
    {
        // Left without a term here because the reason is known only once the parameters arrive; it
        // wraps to hold long sentences.
        var reason = new Words("Description", Theme.Body1, Theme.Ivory, wraps: true);
        var onwards = new GenericButton("Continue") { Surface = Theme.Buttons.Green, Term = "continue" };
        return new PopupPanel("EndGameReasonPopup", "table")
        {
            Components =
            {
                new EndGameReasonPopup { description = reason.Component, button = onwards.Button },
            },
            Children = { PopupPanel.Header("end_game_reason.title"), PopupPanel.Field("Body", reason), PopupPanel.Buttons(onwards) },
        };
    }
}
