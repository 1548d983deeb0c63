/*
 * Builds the feedback form: a row of five faces, a text area and a send button. Build makes the
 * parts first, hands them to a new FeedbackPopup through its required properties, and only then
 * adds the faces, because the click handler in Face needs that popup. The rest of the behaviour is
 * in the other half of the class, which knows a face by its index alone.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.FeedbackPopup>("Prefabs/Popups/FeedbackPopUp")]

namespace Quorzel;

public sealed partial class FeedbackPopup : ITemplate
{
    const float FaceSize = 120,
        FaceRoom = 156,
        TextHeight = 400;

    /// <summary>
    /// The order matters: the index, not the number in the name, is what gets sent. A press on
    /// "4-good" is index 3, so the sentiment is 3.
    /// </summary>
    static readonly string[] faces = ["1-bad", "2-poor", "3-fair", "4-good", "5-great"];

    public static SceneObject Build()
    {
        var text = new TextArea("Feedback", TextHeight) { Term = "feedback.placeholder" };
        var send = new GenericButton("Submit")
        {
            Surface = Theme.Buttons.Green,
            Term = "feedback.send",
            Icon = "send",
        };
        var emotes = Array.ConvertAll(faces, face => new Image { Sprite = Resources.Load<Sprite>("Feedback/" + face), TakesRays = false });
        var panel = new PopupPanel("Panel", "feedback")
        {
            Children =
            {
                PopupPanel.Header("feedback.title"),
                PopupPanel.Line("Question", "feedback.question", Theme.Title2, Theme.Ivory),
                new Row("Faces", alignment: Alignment.MiddleCenter),
                text,
                send,
                PopupPanel.Line("Note", "feedback.device_note", Theme.Caption1, Theme.Mist),
            },
        };
        var popup = new FeedbackPopup
        {
            SentimentEmotes = emotes,
            inputField = text.Component,
            submitButton = send.Button,
            panel = panel.Transform,
        };
        // The row was left empty in the panel above, as the popup its faces call did not exist
        // yet. The name must match the one given there.
        var row = panel.Object.FindDeepChild("Faces")!;
        for (var i = 0; i < emotes.Length; i++)
            row.Children.Add(Face(popup, emotes[i], i));
        return new SceneObject("FeedbackPopUp") { Components = { popup }, Children = { panel } };
    }

    /// <summary>
    /// The emote takes no rays, so the press is left to the transparent image around it. That makes
    /// the target 156 wide for a face drawn at 120. The index is a parameter, so each handler keeps
    /// its own value and not that of a loop variable.
    /// </summary>
    static SceneObject Face(FeedbackPopup popup, Image emote, int index) =>
        new($"Face{index}")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new LayoutElement { PreferredWidth = FaceRoom, PreferredHeight = FaceRoom },
                new Button { Tints = Tints.None, Clicked = { () => popup.SelectSentiment(index) } },
            },
            Children =
            {
                new SceneObject("Emote") { Transform = { Size = new(FaceSize) }, Components = { emote } },
            },
        };
}
